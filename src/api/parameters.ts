import { isObject, type JsonObject } from '@/models/json';

/** The defaults overlaid by the caller's values, objects key by key. What has no value is not sent. */
export function parameters(defaults: JsonObject, data: JsonObject = {}): JsonObject {
  const sent: JsonObject = {};
  for (const [key, value] of Object.entries({ ...defaults, ...data })) {
    const standard = defaults[key];
    if (isObject(value)) sent[key] = parameters(isObject(standard) ? standard : {}, value);
    else if (value !== null && value !== undefined) sent[key] = value;
  }
  return sent;
}
