/*
 * Requests for checking, placing, repeating and deleting orders, all sent through the inherited
 * `handle()`.
 */
import type { JsonObject } from '@/models/json';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class CartBuyAgainRequest extends ZelvoBaseRequest {
  endpoint = 'cart/buyagain';

  /**
   * A given `location` is merged into this one. Passing `{ latitude: 'x' }` therefore adds a third
   * key, and both empty defaults are still sent.
   */
  protected override defaults(): JsonObject {
    // The mall's own spelling: a blank follows "latitude".
    return { location: { longitude: '', 'latitude ': '' } };
  }
}

export class FlowDoneRequest extends ZelvoBaseRequest<
  Params<
    | 'rec_id'
    | 'pay_id'
    | 'address_id'
    | 'shipping_id'
    | 'bonus'
    | 'integral'
    | 'inv_type'
    | 'inv_payee'
    | 'inv_content'
    | 'need_inv'
    | 'inv_tax_no'
    | 'inv_title_type'
    | 'user_coupon_id'
    | 'value_card_id'
    | 'postscript'
    | 'shield_type'
  >
> {
  endpoint = 'flow/done';
}

export class FlowCheckOrderRequest extends ZelvoBaseRequest<Params<'rec_id' | 'address_id'>> {
  endpoint = 'flow/checkOrder';
}

export class OrderDeleteRequest extends ZelvoBaseRequest<Params<'order_id'>> {
  endpoint = 'order/delete';
}
