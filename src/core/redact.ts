/** Credentials, and who the user is. */
const secrets = new Set(['token', 'api_key', 'user_info', 'access_token', 'refresh_token']);

/** The value as text for a log line, without those entries. */
export function redact(value: unknown): string {
  const open = (key: string, entry: unknown) => {
    if (secrets.has(key)) return undefined;
    return typeof entry === 'bigint' ? String(entry) : entry;
  };
  return JSON.stringify(value, open) ?? String(value);
}
