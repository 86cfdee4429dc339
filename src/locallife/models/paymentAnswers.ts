import { Wxpay } from '@/models/PaymentPayModel';
import { id, int, strictRecord, text } from '@/models/record';

/** A voucher order that was placed; `wxpay` pays what the balance didn't cover. */
export class FlowFictitiousDownModel extends strictRecord({ orderid: id, wxpay: Wxpay }) {}

/** A bill that the balance didn't cover; `pay_id` names the payment of the rest. */
export class UserStorePayModel extends strictRecord({ code: int, msg: text, pay_id: id }) {}

/** How the rest of a bill is paid. */
export class UserAccountPayModel extends strictRecord({
  data: strictRecord({ wxpay: Wxpay }),
  code: int,
  msg: text,
}) {}
