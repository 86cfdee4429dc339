import { isObject, type JsonObject } from '@/models/json';

/** Returns a reply that is text or missing. Throws for any other type, which is a bug in the app. */
export function textOrNone(reply: unknown): string | undefined {
  if (reply === undefined || typeof reply === 'string') return reply;
  throw new TypeError('The native app answered no text');
}

export function mapOrNone(reply: unknown): JsonObject | undefined {
  if (reply === undefined || isObject(reply)) return reply;
  throw new TypeError('The native app answered no map');
}
