import { ask, askFor } from '@/common/ask';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { CheckoutAnswer } from '@/mall/checkout/SubmitMaterialOrderModel';

const toast = 'error';

/** What a shopper does about an order. Nothing comes back after a failure, which a toast explains. */
export class OrderRequest {
  cancelOrder(id: string) {
    return this.change('cancel', id);
  }

  /** The shopper has received the goods. */
  confirm(id: string) {
    return this.change('confirm', id);
  }

  /** The checkout preview with which an unpaid order is paid. */
  async orderPay(order_id: string, { addressId, sec_id }: { addressId?: string; sec_id?: string } = {}) {
    const data = { order_id, address_id: addressId, sec_id };
    return (await askFor(CheckoutAnswer, 'flow/order/index', data, { toast }))?.data;
  }

  private change(action: string, id: string) {
    const event = new OrderListRefreshEvent(id);
    return ask(`user/order/${action}`, { id }, { toast, event, ifLost: new OrderListRefreshEvent() });
  }
}
