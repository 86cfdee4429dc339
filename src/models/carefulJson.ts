import { parse as parseLossless } from 'lossless-json';
import { Real } from './json';

function parseNumber(text: string) {
  const value = Number(text);
  if (!Number.isInteger(value)) return value;
  if (/[.e]/i.test(text)) return new Real(value);
  return Number.isSafeInteger(value) ? value : BigInt(text);
}

/** Parses JSON that contains numbers which `JSON.parse` would change. */
export const parse = (text: string) =>
  parseLossless(text, undefined, { parseNumber, onDuplicateKey: ({ newValue }) => newValue });
