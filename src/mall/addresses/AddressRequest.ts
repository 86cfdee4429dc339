import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Id, JsonObject } from '@/models/json';
import { id, int, keys, readOnly, required, strictRecord, text } from '@/models/record';
import { UserAddressModel } from './UserAddressModel';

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

/** The address book on the server. A toast explains what fails; for the list of addresses, its caller does. */
export class AddressRequest extends ZelvoBaseRequest {
  endpoint = 'user/address/list';

  /** In the server's order; nothing after a failure, which `getErrInfo` explains. */
  async getAddressList() {
    await this.handle();
    return this.answerList(UserAddressModel);
  }

  /** The regions below another one, none below the last level; "0" stands above the provinces. */
  async getAreaListData(parentId: string) {
    await this.ask('region/list', { id: parentId });
    return this.answerList(AreaListModel);
  }

  async getDetial(addressId: string) {
    await this.ask('user/address/detail', { id: addressId });
    return this.answer(AddressDetialAnswer)?.address;
  }

  addressEditRequest(type: AddressEditType, address: AddressEditModel) {
    return this.ask(`user/address/${type}`, { ...address });
  }

  setDefaultAddress(addressId: string) {
    return this.ask('user/address/choice', { id: addressId });
  }

  deleteAddress(addressId: string) {
    return this.ask('user/address/delete', { id: addressId });
  }

  private async ask(endpoint: string, data: JsonObject) {
    await this.setApiUrl(endpoint).setData(data).handle();
    if (!this.isSuccess()) ZelvoBaseApp.showAndDismiss('normal', this.getErrInfo());
    return this.isSuccess();
  }
}
