/*
 * Adds products or sellers to the user's collection and removes them. The ids are optional in the
 * types, so the compiler doesn't notice a missing one.
 */
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class UserCollectCreateRequest extends ZelvoBaseRequest<Params<'goods_id'>> {
  endpoint = 'user/collect/create';
}

export class UserCollectDeleteRequest extends ZelvoBaseRequest<Params<'goods_id'>> {
  endpoint = 'user/collect/delete';
}

export class SellerCollectCreateRequest extends ZelvoBaseRequest<Params<'seller_id'>> {
  endpoint = 'seller/collect/create';
}

export class SellerCollectDeleteRequest extends ZelvoBaseRequest<Params<'seller_id'>> {
  endpoint = 'seller/collect/delete';
}
