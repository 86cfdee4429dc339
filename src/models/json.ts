export type JsonObject = Record<string, unknown>;

/** An id of the mall. Those that a number can't hold exactly are bigints: compare them, show them, send them. */
export type Id = number | bigint;

/** The shortest text of a real number, with at least one decimal: "12.5", "10.0". */
export const realText = (value: number) =>
  Number.isInteger(value) && Math.abs(value) < 1e21 ? `${value}.0` : String(value);

/** A whole number that was written as a real one. It counts like a number and shows as "10.0". */
export class Real extends Number {
  override toString() {
    return realText(this.valueOf());
  }
}

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

// A number of 16 digits or more, or a whole one with a point or an exponent. It may also match inside a text,
// which costs time but changes nothing.
const needsCare = /(?:^|[:[,])\s*-?(?:\d{16}|\d+\.0+(?!\d)|[\d.]+e)/i;

/** Reads JSON text. Unlike `JSON.parse` it keeps every digit of a long id, and tells 10.0 from 10. */
export async function parseJson(text: string): Promise<unknown> {
  return needsCare.test(text) ? (await import('./carefulJson')).parse(text) : JSON.parse(text);
}

/** Writes what `parseJson` reads. */
export function jsonText(value: unknown): string {
  if (typeof value === 'bigint' || value instanceof Real) return String(value);
  if (Array.isArray(value)) return `[${value.map(jsonText)}]`;
  if (!isObject(value)) return JSON.stringify(value) ?? 'null';
  const entries = Object.entries(value).filter(([, entry]) => entry !== undefined);
  return `{${entries.map(([key, entry]) => `${JSON.stringify(key)}:${jsonText(entry)}`)}}`;
}
