import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { CartCreateModel } from '@/models/CartCreateModel';

export class CartCreateRequest extends ZelvoBaseRequest<
  Params<'goods_id' | 'number' | 'spec' | 'object_id'>
> {
  endpoint = 'cart/create';

  getResult() {
    return CartCreateModel.fromJson(this.getData());
  }
}
