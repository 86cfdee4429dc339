import { isObject, type JsonObject } from '@/models/json';

/** A reply of another kind is a fault of the native app and fails the call. */
export function textOrNone(reply: unknown): string | undefined {
  if (reply === undefined || typeof reply === 'string') return reply;
  throw new TypeError('The native app answered no text');
}

export function mapOrNone(reply: unknown): JsonObject | undefined {
  if (reply === undefined || isObject(reply)) return reply;
  throw new TypeError('The native app answered no map');
}
