import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { anyText, keys, strictRecord } from '@/models/record';

/** What the native app needs to open WeChat for a payment. */
export class Wxpay extends strictRecord(
  keys(anyText, 'appid partnerid prepayid noncestr timestamp package sign'),
) {}

export class PaymentPayModel extends strictRecord({ wxpay: Wxpay }) {}

export class OrderPayRequest extends ZelvoBaseRequest {
  endpoint = 'payment/pay';

  /** The parameters of an order's WeChat payment. A failure is shown in a toast. */
  async orderPay(id: string) {
    await this.setData({ id, open_id: '123', code: 'order.pay', pay_type: 'APP' }).handle();
    const wxpay = this.answer(PaymentPayModel)?.wxpay;
    if (!wxpay) ZelvoBaseApp.showAndDismiss('error', this.getErrInfo());
    return wxpay;
  }
}
