import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { isPaid } from '@/common/payment/paidOrders';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { CheckoutAnswer } from '@/mall/checkout/SubmitMaterialOrderModel';
import type { Id } from '@/models/json';

const toast = 'error';
/** Several orders stand on one page. */
const options = { toast, letsTaps: true } as const;

/** What a shopper does about an order. Nothing comes back after a failure, which a toast explains. */
export class OrderRequest {
  cancelOrder(id: string) {
    const thing = new OrderListRefreshEvent(id);
    // WeChat may have been paid since the shopper was asked, and the mall doesn't know.
    const stillValid = async () => {
      if (isPaid(thing)) ZelvoBaseApp.showAndDismiss('normal', '订单已付款，不能取消');
      return !isPaid(thing);
    };
    return change(thing, call('user/order/cancel', { id }), { ...options, stillValid });
  }

  /** The shopper has received the goods. */
  confirm(id: string) {
    return change(new OrderListRefreshEvent(id), call('user/order/confirm', { id }), options);
  }

  /** The checkout preview with which an unpaid order is paid. */
  async orderPay(order_id: string, { addressId, sec_id }: { addressId?: string; sec_id?: Id | string } = {}) {
    const data = { order_id, address_id: addressId, sec_id };
    const options = { toast, thing: new OrderListRefreshEvent(order_id) } as const;
    return (await askFor(CheckoutAnswer, 'flow/order/index', data, options))?.data;
  }
}
