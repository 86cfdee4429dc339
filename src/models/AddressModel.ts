import type { JsonObject } from './json';
import { id, keys, lenientRecord, text, truth } from './record';
import { sharedId } from './sharedId';

/** An address in the address book. `country`, `province`, `city` and `district` are ids, sent as text. */
export class AddressModel extends lenientRecord({
  id,
  address_id: id,
  default_address: truth,
  ...keys(text, 'consignee mobile tel email address zipcode country province city district'),
  ...keys(text, 'country_name province_name city_name district_name best_time sign_building'),
}) {
  constructor(json: JsonObject = {}) {
    super(sharedId(json, 'address_id'));
  }

  /** The names of the country, province, city and district. Empty names are left out. */
  get regions() {
    return [this.country_name, this.province_name, this.city_name, this.district_name].filter(Boolean);
  }
}
