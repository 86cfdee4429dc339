import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askFor } from '@/common/ask';
import { OLAddShopCartSuccess } from '@/mall/cart/cartRequests';
import { type Id, isObject, type JsonObject } from '@/models/json';
import { anyText, int, strictRecord } from '@/models/record';
import { CheckoutAnswer } from './SubmitMaterialOrderModel';

/** What became of a submitted order; `error` is 0 when the rest is to be paid online, 2 when all is paid. */
class SubmittedOrder extends strictRecord({ error: int, order_id: anyText }) {}

/** The checkout preview of one goods that is bought at once. A failure is told. */
export async function creatOrder(
  id: string,
  addressId: string | undefined,
  goodsNum: string,
  sec_id?: Id | string,
) {
  const data = { id, num: goodsNum, sec_id, address_id: addressId ?? '' };
  const options = { quiet: true, toast: 'error', thing: new OLAddShopCartSuccess(id) } as const;
  return (await askFor(CheckoutAnswer, 'flow/creatorder', data, options))?.data;
}

/** Submits an order, and pays it as far as the balance goes. */
export class SubmitMaterialGoodsOrderReques extends ZelvoBaseRequest {
  endpoint = 'flow/down';

  /** Places the order that `SubmitMaterialOrderDataManager.toJson` describes. */
  static submitOrder(order: JsonObject, sec_id?: Id | string) {
    return new SubmitMaterialGoodsOrderReques({ ...order, sec_id });
  }

  /** Submits an order that exists already, as `paymentJson` describes it. */
  static payAgain(order: JsonObject, sec_id?: Id | string) {
    return new SubmitMaterialGoodsOrderReques({ ...order, sec_id }).setApiUrl('flow/surplus/down');
  }

  get submitted() {
    return this.answer(SubmittedOrder);
  }

  /** An error without an order, or with "0" for one, is a refusal, whatever code comes with it. */
  override isSuccess() {
    const { error, order_id } = this.submitted ?? {};
    return super.isSuccess() && (!error || error === 2 || !!Number(order_id));
  }

  /** Why the order was refused; may be empty. */
  get refusal() {
    const data = this.getData() ?? '';
    if (typeof data === 'string') return data;
    return isObject(data) && data.msg ? `订单提交失败：${data.msg}` : '订单提交失败';
  }
}
