import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import type { Id } from '@/models/json';
import { BarterOrderListModel, X } from '../models/BarterOrderListModel';
import { BarterPagedRequest } from './BarterPagedRequest';

/** An exchange has changed (`orderId`), or a new one has been offered for some goods (`goodsId`). */
export class BarterOrderRefreshEvent {
  constructor(
    readonly orderId?: Id,
    readonly goodsId?: Id,
  ) {}
}

/** Loads the shopper's exchanges. `status` is the number of a tab, or "all". */
export class BarterOrderListRequest extends BarterPagedRequest<X, Params<'status'>> {
  endpoint = 'barter/order/list';
  protected model = X;

  protected override read(data: unknown) {
    return BarterOrderListModel.fromJson(data).list ?? [];
  }
}

/** Offers somebody an exchange. */
export class BarterOrderCreateRequest extends ZelvoBaseRequest {
  endpoint = 'barter/order/creat';

  protected override defaults() {
    return { token: this.initToken() };
  }
}
