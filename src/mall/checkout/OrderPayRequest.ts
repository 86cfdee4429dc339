import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ask } from '@/common/ask';
import { PaymentPayModel } from '@/models/PaymentPayModel';

/** The parameters of an order's WeChat payment. A failure is told. */
export async function orderPay(id: string) {
  const data = { id, open_id: '123', code: 'order.pay', pay_type: 'APP' };
  const request = await ask('payment/pay', data, { quiet: true, toast: 'error' });
  const wxpay = request?.answer(PaymentPayModel)?.wxpay;
  if (request && !wxpay) ZelvoBaseApp.showAndDismiss('error', request.getErrInfo());
  return wxpay;
}
