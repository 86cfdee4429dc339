/** "1.2" is 1.2.0, and what comes after the third number doesn't count. */
function numbers(version = '') {
  const parts = version.split('.');
  if (parts.length === 2) parts.push('0');
  return parts.length > 2 && parts.slice(0, 3).every((part) => /^\d+$/.test(part))
    ? parts.slice(0, 3).map(Number)
    : undefined;
}

/** False also when one of the versions can't be read. */
export function isOlder(version?: string, than?: string) {
  const [one, other] = [numbers(version), numbers(than)];
  if (!one || !other) return false;
  const part = one.findIndex((number, index) => number !== other[index]);
  return part >= 0 && one[part]! < other[part]!;
}
