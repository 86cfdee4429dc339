import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import type { Id } from '@/models/json';

/** Fired when the cart has changed. If a product was added, `goodsId` is its id. */
export class OLAddShopCartSuccess {
  constructor(readonly goodsId?: Id | string) {}
}

export class CartUpdateRequest extends ZelvoBaseRequest {
  endpoint = 'cart/update';
}

export class CartDeleteRequest extends ZelvoBaseRequest<Params<'rec_id'>> {
  endpoint = 'cart/delete';
}
