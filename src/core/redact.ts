/** Keys whose values are credentials or personal data. */
const secrets = new Set(['token', 'api_key', 'user_info', 'access_token', 'refresh_token']);

/** Returns the value as JSON for a log line, without credentials and personal data. */
export function redact(value: unknown): string {
  const open = (key: string, entry: unknown) => {
    if (secrets.has(key)) return undefined;
    return typeof entry === 'bigint' ? String(entry) : entry;
  };
  return JSON.stringify(value, open) ?? String(value);
}
