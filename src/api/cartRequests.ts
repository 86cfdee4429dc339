/*
 * Cart requests that only set an endpoint and the permitted parameters. Sending and reading are
 * inherited.
 */
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class TeambuyCartCreateRequest extends ZelvoBaseRequest<
  Params<'activity_id' | 'goods_id' | 'number' | 'spec' | 'team_id'>
> {
  endpoint = 'teambuy/cart/create';
}

export class CartListRequest extends ZelvoBaseRequest<Params<'rec_id' | 'is_checked'>> {
  endpoint = 'cart/list';
}

/**
 * Accepts nested objects as parameters, which `Params` would reject.
 */
export class CartUpdateRequest extends ZelvoBaseRequest {
  endpoint = 'cart/update';
}

export class CartDeleteRequest extends ZelvoBaseRequest<Params<'rec_id'>> {
  endpoint = 'cart/delete';
}
