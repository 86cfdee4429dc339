/** Returns the first three numbers of a version, or undefined if it can't be parsed. "1.2" counts as "1.2.0". */
function numbers(version = '') {
  const parts = version.split('.');
  if (parts.length === 2) parts.push('0');
  return parts.length > 2 && parts.slice(0, 3).every((part) => /^\d+$/.test(part))
    ? parts.slice(0, 3).map(Number)
    : undefined;
}

/** Returns whether `version` is older than `than`, or false if either version can't be parsed. */
export function isOlder(version?: string, than?: string) {
  const [one, other] = [numbers(version), numbers(than)];
  if (!one || !other) return false;
  const part = one.findIndex((number, index) => number !== other[index]);
  return part >= 0 && one[part]! < other[part]!;
}
