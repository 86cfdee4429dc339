import { type Asking, askFor, askForList, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { allSent, save } from '@/common/changes/save';
import type { Id } from '@/models/json';
import { id, int, keys, readOnly, required, strictRecord, text } from '@/models/record';
import { UserAddressModel } from './UserAddressModel';

/** Fired when an address has changed. */
export class AddressRefreshEvent {
  constructor(readonly addressId?: Id | string) {}
}

/** The address that the shopper is editing. The town is missing if the district isn't divided into towns. */
export class AddressDetialModel extends strictRecord({
  id,
  consignee: text,
  ...keys(id, 'province_id city_id district_id town_id'),
  ...keys(text, 'country province city district'),
  town: readOnly(text),
  ...keys(text, 'address mobile'),
}) {}

class AddressDetialAnswer extends strictRecord({ address: required(AddressDetialModel) }) {}

/** A province, city, district or town. */
export class AreaListModel extends strictRecord({
  ...keys(id, 'region_id parent_id'),
  region_name: text,
  ...keys(int, 'region_type agency_id'),
}) {}

/** The fields that the address form sends. `province`, `city`, `district` and `town` are region ids. */
export interface AddressEditModel {
  consignee: string;
  mobile: string;
  address: string;
  province?: Id;
  city?: Id;
  district?: Id;
  town?: Id;
  /** Empty for a new address. */
  id: string;
}

export type AddressEditType = 'add' | 'update';

/** Requests for the shopper's address book. If a request fails, a toast appears and the method returns undefined. */
export class AddressRequest {
  getAddressList(options?: Asking) {
    return askForList(UserAddressModel, 'user/address/list', {}, options);
  }

  /** Returns the cities in a province, the districts in a city, and so on. For "0", returns the provinces. */
  getAreaListData(parentId: string) {
    return askForList(AreaListModel, 'region/list', { id: parentId });
  }

  async getDetial(addressId: string) {
    await allSent();
    return (await askFor(AddressDetialAnswer, 'user/address/detail', { id: addressId }))?.address;
  }

  addressEditRequest(type: AddressEditType, address: AddressEditModel) {
    const thing = new AddressRefreshEvent(address.id);
    const request = call(`user/address/${type}`, { ...address });
    // If there is no response, a dialog appears. Its button closes the form, so that the shopper can see in the address
    // list whether the new address was saved.
    return type === 'add'
      ? change(thing, request, { results: new Results('查看收货地址'), isHarmless: true })
      : save(thing, request);
  }

  setDefaultAddress(addressId: string) {
    return change(new AddressRefreshEvent(addressId), call('user/address/choice', { id: addressId }));
  }

  deleteAddress(addressId: string) {
    const request = call('user/address/delete', { id: addressId });
    return change(new AddressRefreshEvent(addressId), request, { letsTaps: true });
  }
}
