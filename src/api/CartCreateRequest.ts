/*
 * Puts a product into the cart; once the response is there, `getResult` turns its data into a
 * model.
 */
import { CartCreateModel } from '@/models/CartCreateModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class CartCreateRequest extends ZelvoBaseRequest<
  Params<'goods_id' | 'number' | 'spec' | 'object_id'>
> {
  endpoint = 'cart/create';

  getResult() {
    return CartCreateModel.fromJson(this.getData());
  }
}
