import type { JsonObject } from './json';

/**
 * Returns a copy of `json` with the same id under two keys: "id" and `name`, such as "goods_id". The mall might send
 * only one of these keys. If it sends both, the value of `name` is used.
 */
export function sharedId(json: JsonObject, name: string) {
  const id = json[name] ?? json.id;
  return { ...json, id, [name]: id };
}
