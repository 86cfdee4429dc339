import { type Asking, askFor, askForList, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { allSent, save } from '@/common/changes/save';
import type { Id } from '@/models/json';
import { id, int, keys, readOnly, required, strictRecord, text } from '@/models/record';
import { UserAddressModel } from './UserAddressModel';

/** The shopper's address book on the server holds something else now: this address, or one more. */
export class AddressRefreshEvent {
  constructor(readonly addressId?: Id | string) {}
}

/** An address as its form needs it. Only addresses with a fourth level have a town. */
export class AddressDetialModel extends strictRecord({
  id,
  consignee: text,
  ...keys(id, 'province_id city_id district_id town_id'),
  ...keys(text, 'country province city district'),
  town: readOnly(text),
  ...keys(text, 'address mobile'),
}) {}

class AddressDetialAnswer extends strictRecord({ address: required(AddressDetialModel) }) {}

/** A region of any level. */
export class AreaListModel extends strictRecord({
  ...keys(id, 'region_id parent_id'),
  region_name: text,
  ...keys(int, 'region_type agency_id'),
}) {}

/** What the form sends; the regions are ids. */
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

/** The address book on the server. Nothing comes back after a failure, which a toast explains. */
export class AddressRequest {
  /** In the server's order. */
  getAddressList(options?: Asking) {
    return askForList(UserAddressModel, 'user/address/list', {}, options);
  }

  /** The regions below another one, none below the last level; "0" stands above the provinces. */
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
    // Sent again after a lost answer, a new one would stand there twice.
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
