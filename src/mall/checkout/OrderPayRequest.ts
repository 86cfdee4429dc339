import { askBy, call } from '@/common/ask';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { PaymentPayModel } from '@/models/PaymentPayModel';

/** Returns the parameters for the WeChat payment of an order. After a failure, shows a toast and returns undefined. */
export function orderPay(id: string) {
  const request = call('payment/pay', { id, open_id: '123', code: 'order.pay', pay_type: 'APP' });
  const wxpay = () => request.answer(PaymentPayModel)?.wxpay;
  return askBy(request, wxpay, { quiet: true, toast: 'error', thing: new OrderListRefreshEvent(id) });
}
