import type { JsonObject } from '@/models/json';
import { id, int, keys, strictRecord, text } from '@/models/record';

/** An address in the shopper's address book. */
export class UserAddressModel extends strictRecord({
  ...keys(text, 'consignee mobile address country_name province_name city_name district_name street_name'),
  id,
  default: int,
}) {
  constructor(json: JsonObject = {}) {
    super({
      ...json,
      province_name: json.province_name ?? json.province,
      city_name: json.city_name ?? json.city,
      id: json.id ?? json.address_id,
    });
  }

  get isDefault() {
    return this.default === 1;
  }
}
