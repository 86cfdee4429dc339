import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { Wxpay } from '@/models/PaymentPayModel';
import { id, int, strictRecord, text } from '@/models/record';

/** The answer for a voucher order. `wxpay` is the WeChat payment for the rest that the balance didn't cover. */
class FlowFictitiousDownModel extends strictRecord({ orderid: id, wxpay: Wxpay }) {}

/** The answer for a store's bill. `pay_id` identifies the rest that the balance didn't cover. */
class UserStorePayModel extends strictRecord({ code: int, msg: text, pay_id: id }) {}

/** The WeChat payment for the rest of a bill. */
class UserAccountPayModel extends strictRecord({
  data: strictRecord({ wxpay: Wxpay }),
  code: int,
  msg: text,
}) {}

const byWeChat = { openid: '123', pay_type: 'APP' };

/** A payment from the balance, as far as that goes. */
abstract class BalanceRequest<Parameters extends object> extends ZelvoBaseRequest<Parameters> {
  /** Code 2 counts as well: the balance has paid its share, and WeChat has to pay the rest. */
  override isTaken() {
    return this.code === 0 || this.code === 2;
  }
}

/** Places a voucher order, or continues the unpaid order `orderId`, and pays for it as far as the balance goes. */
export class FlowFictitiousDownRequest extends BalanceRequest<
  Params<'goods_id' | 'sec_id' | 'number' | 'mobile' | 'orderId'>
> {
  endpoint = 'flow/fictitious/down';

  protected override defaults() {
    return byWeChat;
  }

  /** The placed order, if WeChat has to pay the rest; otherwise undefined. */
  get unpaid() {
    return this.answer(FlowFictitiousDownModel, { codes: [2] });
  }
}

/** Pays a store's bill as far as the balance goes. `price` is the amount before any discount. */
export class UserStorePayRequest extends BalanceRequest<Params<'strkey' | 'price' | 'password'>> {
  endpoint = 'user/store/pay';

  /** The id for `UserAccountPayRequest`, if WeChat has to pay the rest; otherwise undefined. */
  get unpaid() {
    return this.answer(UserStorePayModel, { codes: [2] })?.pay_id;
  }
}

/** Requests the WeChat payment for the rest of a bill. */
export class UserAccountPayRequest extends ZelvoBaseRequest<Params<'pay_id'>> {
  endpoint = 'user/account/pay';

  protected override defaults() {
    return byWeChat;
  }

  get wxpay() {
    return this.answer(UserAccountPayModel)?.data?.wxpay;
  }
}
