import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import type { Id } from '@/models/json';

/** Says that the cart has changed. `goodsId` is the id of the product that was added, if any. */
export class OLAddShopCartSuccess {
  constructor(readonly goodsId?: Id | string) {}
}

export class CartUpdateRequest extends ZelvoBaseRequest {
  endpoint = 'cart/update';
}

export class CartDeleteRequest extends ZelvoBaseRequest<Params<'rec_id'>> {
  endpoint = 'cart/delete';
}
