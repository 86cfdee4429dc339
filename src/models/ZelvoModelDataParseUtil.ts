import { type Id, isObject, jsonText, Real } from './json';

const wholeNumber = /^([+-]?)(\d+|0x[\da-f]+)$/i;
const realNumber = /^[+-]?(?:NaN|Infinity|(?:\d+\.?\d*|\.\d+)(?:[eE][+-]?\d+)?)$/;

const isSafe = (value: bigint) => Number.isSafeInteger(Number(value));

/**
 * Functions that convert any value to a certain type. If a value can't be converted, they return the empty value of
 * that type, such as 0.
 */
export const ZelvoModelDataParseUtil = {
  parseString(value: unknown): string {
    if (value === null || value === undefined || value === 'null') return '';
    return isObject(value) || Array.isArray(value) ? jsonText(value) : String(value);
  },

  /** Like `parseInt` below, but keeps every digit of a 64-bit number. */
  parseId(value: unknown): Id {
    if (typeof value === 'bigint') return value;
    if (typeof value === 'boolean') return Number(value);
    if (typeof value === 'number' || value instanceof Real) return Math.trunc(Number(value)) || 0;
    if (typeof value !== 'string') return 0;
    const [, sign, digits] = wholeNumber.exec(value.trim()) ?? [];
    if (!digits) return 0;
    const number = sign === '-' ? -BigInt(digits) : BigInt(digits);
    if (BigInt.asIntN(64, number) !== number) return 0;
    return isSafe(number) ? Number(number) : number;
  },

  parseInt(value: unknown): number {
    return Number(ZelvoModelDataParseUtil.parseId(value));
  },

  parseDouble(value: unknown): number {
    if (typeof value === 'string') return realNumber.test(value.trim()) ? Number(value) : 0;
    return typeof value === 'number' || typeof value === 'bigint' || value instanceof Real
      ? Number(value)
      : 0;
  },

  parseBool(value: unknown): boolean {
    return value === true || value === 1 || value === 'true' || value === 'yes' || value === '1';
  },
};
