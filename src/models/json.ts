export type JsonObject = Record<string, unknown>;

/** An id from the mall. It is a bigint if a number would lose digits, so only compare, show or send it. */
export type Id = number | bigint;

/** Returns a number as text with at least one decimal: "12.5", "10.0". */
export const realText = (value: number) =>
  Number.isInteger(value) && Math.abs(value) < 1e21 ? `${value}.0` : String(value);

/**
 * A whole number that the server has written with a decimal point. It works like any number, but is written as "10.0".
 */
export class Real extends Number {
  override toString() {
    return realText(this.valueOf());
  }
}

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

// Finds numbers that `JSON.parse` would change: 16 digits or more, or a whole number with a decimal point or an
// exponent. It may also match inside a string, which only costs time.
const needsCare = /(?:^|[:[,])\s*-?(?:\d{16}|\d+\.0+(?!\d)|[\d.]+e)/i;

/** Parses JSON. Unlike `JSON.parse`, it keeps every digit of a long id, and the decimals of 10.0. */
export async function parseJson(text: string): Promise<unknown> {
  return needsCare.test(text) ? (await import('./carefulJson')).parse(text) : JSON.parse(text);
}

/** Converts a value to JSON, including the long ids and decimals that `parseJson` keeps. */
export function jsonText(value: unknown): string {
  if (typeof value === 'bigint' || value instanceof Real) return String(value);
  if (Array.isArray(value)) return `[${value.map(jsonText)}]`;
  if (!isObject(value)) return JSON.stringify(value) ?? 'null';
  const entries = Object.entries(value).filter(([, entry]) => entry !== undefined);
  return `{${entries.map(([key, entry]) => `${JSON.stringify(key)}:${jsonText(entry)}`)}}`;
}
