import type { JsonObject } from './json';

/** The server sends one id under two names; the longer name counts when it has a value. */
export function sharedId(json: JsonObject, name: string) {
  const id = json[name] ?? json.id;
  return { ...json, id, [name]: id };
}
