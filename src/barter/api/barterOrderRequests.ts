import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import type { Id } from '@/models/json';
import { BarterOrderListModel, X } from '../models/BarterOrderListModel';
import { BarterPagedRequest } from './BarterPagedRequest';

/**
 * Fired when the exchange `orderId` has changed, or when the shopper has offered an exchange for the product `goodsId`.
 */
export class BarterOrderRefreshEvent {
  constructor(
    readonly orderId?: Id,
    readonly goodsId?: Id,
  ) {}
}

/**
 * Loads the shopper's exchanges. `status` is "0" (to be confirmed), "1" (to be sent), "2" (to be received), "3"
 * (closed), "4" (completed) or "all".
 */
export class BarterOrderListRequest extends BarterPagedRequest<X, Params<'status'>> {
  endpoint = 'barter/order/list';
  protected model = X;

  protected override read(data: unknown) {
    return BarterOrderListModel.fromJson(data).list ?? [];
  }
}

/** Offers an exchange to the owner of a product. */
export class BarterOrderCreateRequest extends ZelvoBaseRequest {
  endpoint = 'barter/order/creat';

  protected override defaults() {
    return { token: this.initToken() };
  }
}
