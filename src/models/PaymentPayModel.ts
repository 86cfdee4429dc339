import { anyText, keys, strictRecord } from './record';

/** The data that the app needs to open WeChat for a payment. */
export class Wxpay extends strictRecord(
  keys(anyText, 'appid partnerid prepayid noncestr timestamp package sign'),
) {}

export class PaymentPayModel extends strictRecord({ wxpay: Wxpay }) {}
