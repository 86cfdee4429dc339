import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { BarterOrderListModel, X } from '../models/BarterOrderListModel';
import { BarterPagedRequest } from './BarterPagedRequest';

/** The shopper's exchanges. `status` is the number of a tab, or "all". */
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

/** What one side does with an exchange. */
export const barterSteps = { agree: 1, refuse: -1, ship: 2, confirmReceipt: 3 };

/** Takes an exchange one step further. Only "ship" wants a `courier_number`. */
export class BarterUpOrderStatusRequest extends ZelvoBaseRequest<
  Params<'status' | 'orderid' | 'courier_number'>
> {
  endpoint = 'barter/order/uporderstatus';

  protected override defaults() {
    return { token: this.initToken() };
  }
}
