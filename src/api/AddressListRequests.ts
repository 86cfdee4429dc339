/*
 * Loads the list of addresses as `AddressModel` items and takes no parameters of its own.
 */
import { AddressModel } from '@/models/AddressModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoListRequest } from './ZelvoListRequest';

export class AddressListRequests extends ZelvoListRequest<AddressModel, Params<never>> {
  endpoint = 'address/list';
  protected model = AddressModel;
}
