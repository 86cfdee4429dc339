import { askFor, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { isPaid } from '@/common/payment/paidOrders';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { CheckoutAnswer } from '@/mall/checkout/SubmitMaterialOrderModel';
import type { Id } from '@/models/json';

const toast = 'error';
/** With `letsTaps`, the shopper can tap other orders in the list while a request is running. */
const options = { toast, letsTaps: true } as const;

/** Requests about an existing order. After a failure they show a toast and return undefined. */
export class OrderRequest {
  cancelOrder(id: string) {
    const thing = new OrderListRefreshEvent(id);
    // An order that has just been paid for with WeChat must not be cancelled, even if the mall hasn't registered the
    // payment yet.
    const stillValid = async () => {
      if (isPaid(thing)) ZelvoBaseApp.showAndDismiss('normal', '订单已付款，无法取消');
      return !isPaid(thing);
    };
    return change(thing, call('user/order/cancel', { id }), { ...options, stillValid });
  }

  /** Confirms that the shopper has received the goods. */
  confirm(id: string) {
    return change(new OrderListRefreshEvent(id), call('user/order/confirm', { id }), options);
  }

  /** Returns the checkout preview for an existing order that the shopper wants to pay for. */
  async orderPay(order_id: string, { addressId, sec_id }: { addressId?: string; sec_id?: Id | string } = {}) {
    const data = { order_id, address_id: addressId, sec_id };
    const options = { toast, thing: new OrderListRefreshEvent(order_id) } as const;
    return (await askFor(CheckoutAnswer, 'flow/order/index', data, options))?.data;
  }
}
