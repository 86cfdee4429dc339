import { askBy, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { CheckoutAnswer } from '@/mall/checkout/SubmitMaterialOrderModel';
import type { Id } from '@/models/json';

const toast = 'error';
/** Several orders stand on one page. */
const options = { toast, letsTaps: true } as const;

/** What a shopper does about an order. Nothing comes back after a failure, which a toast explains. */
export class OrderRequest {
  cancelOrder(id: string) {
    return change(new OrderListRefreshEvent(id), call('user/order/cancel', { id }), options);
  }

  /** The shopper has received the goods. */
  confirm(id: string) {
    return change(new OrderListRefreshEvent(id), call('user/order/confirm', { id }), options);
  }

  /** The checkout preview with which an unpaid order is paid. */
  async orderPay(order_id: string, { addressId, sec_id }: { addressId?: string; sec_id?: Id | string } = {}) {
    const request = call('flow/order/index', { order_id, address_id: addressId, sec_id });
    const answer = await askBy(request, () => request.answer(CheckoutAnswer), { toast });
    // It may have been paid or cancelled elsewhere.
    if (!answer && request.hasAnswer) ZelvoEventBus.eventBus.fire(new OrderListRefreshEvent(order_id));
    return answer?.data;
  }
}
