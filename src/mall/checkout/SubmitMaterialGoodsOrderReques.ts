import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askFor } from '@/common/ask';
import { OLAddShopCartSuccess } from '@/mall/cart/cartRequests';
import { type Id, isObject, type JsonObject } from '@/models/json';
import { anyText, int, strictRecord } from '@/models/record';
import { CheckoutAnswer } from './SubmitMaterialOrderModel';

/**
 * The mall's response to a submitted order. `error` is 2 if the balance has covered the whole amount, and 0 if the
 * shopper must pay the rest with WeChat.
 */
class SubmittedOrder extends strictRecord({ error: int, order_id: anyText }) {}

/** Returns the checkout preview for Buy Now. After a failure, shows a toast and returns undefined. */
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

/** Submits an order, and pays as much of it as possible from the balance. */
export class SubmitMaterialGoodsOrderReques extends ZelvoBaseRequest {
  endpoint = 'flow/down';

  /** Places a new order. `order` comes from `SubmitMaterialOrderDataManager.toJson`. */
  static submitOrder(order: JsonObject, sec_id?: Id | string) {
    return new SubmitMaterialGoodsOrderReques({ ...order, sec_id });
  }

  /** Pays for an existing order. `order` comes from `SubmitMaterialOrderDataManager.paymentJson`. */
  static payAgain(order: JsonObject, sec_id?: Id | string) {
    return new SubmitMaterialGoodsOrderReques({ ...order, sec_id }).setApiUrl('flow/surplus/down');
  }

  get submitted() {
    return this.answer(SubmittedOrder);
  }

  /**
   * Returns whether the mall has accepted the order. The mall can refuse an order even with a `code` that means
   * success: `error` is then neither 0 nor 2, and the order id is missing or "0".
   */
  override isSuccess() {
    const { error, order_id } = this.submitted ?? {};
    return super.isSuccess() && (!error || error === 2 || !!Number(order_id));
  }

  /** The mall sends some reasons, such as a wrong password, as plain text instead of an object with a message. */
  override getErrInfo() {
    const data = this.getData();
    return (typeof data === 'string' && data) || super.getErrInfo();
  }

  /** The mall's reason for refusing the order. Can be empty. */
  get refusal() {
    const data = this.getData() ?? '';
    if (typeof data === 'string') return data;
    return isObject(data) && data.msg ? `订单提交失败：${data.msg}` : '订单提交失败';
  }
}
