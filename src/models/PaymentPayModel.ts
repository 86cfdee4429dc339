import { anyText, keys, strictRecord } from './record';

/** What the native app needs to open WeChat for a payment. */
export class Wxpay extends strictRecord(
  keys(anyText, 'appid partnerid prepayid noncestr timestamp package sign'),
) {}

export class PaymentPayModel extends strictRecord({ wxpay: Wxpay }) {}
