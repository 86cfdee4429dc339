export type JsonObject = Record<string, unknown>;

/**
 * An id from the mall. Long ids are bigints, because a number would lose digits. Don't calculate with ids: only
 * compare, show or send them.
 */
export type Id = number | bigint;

/** Returns a number as text with at least one decimal place: "12.5", "10.0". */
export const realText = (value: number) =>
  Number.isInteger(value) && Math.abs(value) < 1e21 ? `${value}.0` : String(value);

/**
 * A whole number that the mall has sent with a decimal point, such as 10.0. Unlike a plain number, it keeps the ".0"
 * when it is converted to text or JSON.
 */
export class Real extends Number {
  override toString() {
    return realText(this.valueOf());
  }
}

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

// Finds numbers that `JSON.parse` would change: numbers with 16 or more digits, and numbers written like 10.0 or 1e3.
// A match inside a string does no harm: the text is only parsed more slowly.
const needsCare = /(?:^|[:[,])\s*-?(?:\d{16}|\d+\.0+(?!\d)|[\d.]+e)/i;

/** Parses JSON. Unlike `JSON.parse`, this function keeps every digit of a long id, and the ".0" of 10.0. */
export async function parseJson(text: string): Promise<unknown> {
  return needsCare.test(text) ? (await import('./carefulJson')).parse(text) : JSON.parse(text);
}

/** Converts a value to JSON, including the bigints and `Real` numbers that `parseJson` returns. */
export function jsonText(value: unknown): string {
  if (typeof value === 'bigint' || value instanceof Real) return String(value);
  if (Array.isArray(value)) return `[${value.map(jsonText)}]`;
  if (!isObject(value)) return JSON.stringify(value) ?? 'null';
  const entries = Object.entries(value).filter(([, entry]) => entry !== undefined);
  return `{${entries.map(([key, entry]) => `${JSON.stringify(key)}:${jsonText(entry)}`)}}`;
}
