import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { Wxpay } from '@/models/PaymentPayModel';
import { id, int, strictRecord, text } from '@/models/record';

/** A voucher order that was placed; `wxpay` pays what the balance didn't cover. */
class FlowFictitiousDownModel extends strictRecord({ orderid: id, wxpay: Wxpay }) {}

/** A bill that the balance didn't cover; `pay_id` names the payment of the rest. */
class UserStorePayModel extends strictRecord({ code: int, msg: text, pay_id: id }) {}

/** How the rest of a bill is paid. */
class UserAccountPayModel extends strictRecord({
  data: strictRecord({ wxpay: Wxpay }),
  code: int,
  msg: text,
}) {}

const byWeChat = { openid: '123', pay_type: 'APP' };

/** Pays as far as the balance goes. */
abstract class BalanceRequest<Parameters extends object> extends ZelvoBaseRequest<Parameters> {
  /** With code 2 the balance didn't cover all, and WeChat has to pay the rest. */
  override isTaken() {
    return this.code === 0 || this.code === 2;
  }
}

/** Places a voucher order, or takes up the unpaid one named by `orderId`, and pays it as far as the balance goes. */
export class FlowFictitiousDownRequest extends BalanceRequest<
  Params<'goods_id' | 'sec_id' | 'number' | 'mobile' | 'orderId'>
> {
  endpoint = 'flow/fictitious/down';

  protected override defaults() {
    return byWeChat;
  }

  /** The order when WeChat has to pay the rest: nothing after a failure, or when the balance covered all. */
  get unpaid() {
    return this.answer(FlowFictitiousDownModel, { codes: [2] });
  }
}

/** Pays a bill at a store as far as the balance goes; `price` is the whole bill, before any discount. */
export class UserStorePayRequest extends BalanceRequest<Params<'strkey' | 'price' | 'password'>> {
  endpoint = 'user/store/pay';

  /** The payment of the rest, for `UserAccountPayRequest`: none after a failure, or when the balance covered all. */
  get unpaid() {
    return this.answer(UserStorePayModel, { codes: [2] })?.pay_id;
  }
}

/** Asks how WeChat pays the rest of a bill. */
export class UserAccountPayRequest extends ZelvoBaseRequest<Params<'pay_id'>> {
  endpoint = 'user/account/pay';

  protected override defaults() {
    return byWeChat;
  }

  get wxpay() {
    return this.answer(UserAccountPayModel)?.data?.wxpay;
  }
}
