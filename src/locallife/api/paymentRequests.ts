import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { Wxpay } from '@/models/PaymentPayModel';
import { id, int, strictRecord, text } from '@/models/record';

/**
 * The mall's response if the balance doesn't fully cover a voucher order. `wxpay` contains the data for paying the
 * remaining amount with WeChat.
 */
class FlowFictitiousDownModel extends strictRecord({ orderid: id, wxpay: Wxpay }) {}

/**
 * The mall's response if the balance doesn't fully cover a bill at a store. `pay_id` identifies the payment of the
 * remaining amount.
 */
class UserStorePayModel extends strictRecord({ code: int, msg: text, pay_id: id }) {}

/** The data for paying the remaining amount of a bill with WeChat. */
class UserAccountPayModel extends strictRecord({
  data: strictRecord({ wxpay: Wxpay }),
  code: int,
  msg: text,
}) {}

const byWeChat = { openid: '123', pay_type: 'APP' };

/**
 * Base class for payments from the shopper's balance. If the balance is too low, the rest has to be paid with WeChat.
 */
abstract class BalanceRequest<Parameters extends object> extends ZelvoBaseRequest<Parameters> {
  /** Whether the mall has accepted the payment. After code 2, the rest still has to be paid with WeChat. */
  override isTaken() {
    return this.code === 0 || this.code === 2;
  }
}

/** Pays for vouchers from the balance. Places a new order, unless `orderId` identifies an unpaid one. */
export class FlowFictitiousDownRequest extends BalanceRequest<
  Params<'goods_id' | 'sec_id' | 'number' | 'mobile' | 'orderId'>
> {
  endpoint = 'flow/fictitious/down';

  protected override defaults() {
    return byWeChat;
  }

  /** The order id and the data for the WeChat payment. Undefined if nothing has to be paid with WeChat. */
  get unpaid() {
    return this.answer(FlowFictitiousDownModel, { codes: [2] });
  }
}

/** Pays a store's bill from the balance. `price` is the amount before any discount. */
export class UserStorePayRequest extends BalanceRequest<Params<'strkey' | 'price' | 'password'>> {
  endpoint = 'user/store/pay';

  /** The `pay_id` for a `UserAccountPayRequest`. Undefined if nothing has to be paid with WeChat. */
  get unpaid() {
    return this.answer(UserStorePayModel, { codes: [2] })?.pay_id;
  }
}

/** Loads the data for paying the rest of a store's bill with WeChat. */
export class UserAccountPayRequest extends ZelvoBaseRequest<Params<'pay_id'>> {
  endpoint = 'user/account/pay';

  protected override defaults() {
    return byWeChat;
  }

  get wxpay() {
    return this.answer(UserAccountPayModel)?.data?.wxpay;
  }
}
