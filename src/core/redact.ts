const secrets = new Set(['token', 'api_key', 'access_token', 'refresh_token']);

/** The value as text for a log line, without the entries that hold credentials. */
export function redact(value: unknown): string {
  return JSON.stringify(value, (key, entry) => (secrets.has(key) ? undefined : entry)) ?? String(value);
}
