import { isObject, type JsonObject } from '@/models/json';

/** Merges `data` into the defaults, including nested objects. Values that are null or undefined are left out. */
export function parameters(defaults: JsonObject, data: JsonObject = {}): JsonObject {
  const sent: JsonObject = {};
  for (const [key, value] of Object.entries({ ...defaults, ...data })) {
    const standard = defaults[key];
    if (isObject(value)) sent[key] = parameters(isObject(standard) ? standard : {}, value);
    else if (value !== null && value !== undefined) sent[key] = value;
  }
  return sent;
}
