import type { JsonObject } from './json';

/** Gives `id` and `name` the same value, because the server may send an id under either. `name` has priority. */
export function sharedId(json: JsonObject, name: string) {
  const id = json[name] ?? json.id;
  return { ...json, id, [name]: id };
}
