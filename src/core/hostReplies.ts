import { isObject, type JsonObject } from '@/models/json';

/**
 * Returns the reply if it is a string or undefined. Throws an error for any other type, because that is a bug in the
 * app.
 */
export function textOrNone(reply: unknown): string | undefined {
  if (reply === undefined || typeof reply === 'string') return reply;
  throw new TypeError('The native app answered no text');
}

export function mapOrNone(reply: unknown): JsonObject | undefined {
  if (reply === undefined || isObject(reply)) return reply;
  throw new TypeError('The native app answered no map');
}
