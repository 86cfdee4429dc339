import type { JsonObject } from './json';

/**
 * Returns `json` with the same id under two keys: `id` and a longer key such as "goods_id" (`name`). The mall might
 * send only one of them. If it sends both, the value under the longer key is used.
 */
export function sharedId(json: JsonObject, name: string) {
  const id = json[name] ?? json.id;
  return { ...json, id, [name]: id };
}
