import { isObject, type JsonObject } from '@/models/json';

/** Merges the caller's values into the defaults, nested objects included, and leaves out null and undefined. */
export function parameters(defaults: JsonObject, data: JsonObject = {}): JsonObject {
  const sent: JsonObject = {};
  for (const [key, value] of Object.entries({ ...defaults, ...data })) {
    const standard = defaults[key];
    if (isObject(value)) sent[key] = parameters(isObject(standard) ? standard : {}, value);
    else if (value !== null && value !== undefined) sent[key] = value;
  }
  return sent;
}
