import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import type { Id } from '@/models/json';

/** These goods were put into the cart, or the cart may have changed otherwise. */
export class OLAddShopCartSuccess {
  constructor(readonly goodsId?: Id | string) {}
}

export class CartUpdateRequest extends ZelvoBaseRequest {
  endpoint = 'cart/update';
}

export class CartDeleteRequest extends ZelvoBaseRequest<Params<'rec_id'>> {
  endpoint = 'cart/delete';
}
