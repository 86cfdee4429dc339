import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { type Id, isObject, type JsonObject } from '@/models/json';
import { anyText, int, strictRecord } from '@/models/record';
import { CheckoutAnswer } from './SubmitMaterialOrderModel';

/** What became of a submitted order; `error` is 0 when the rest is to be paid online, 2 when all is paid. */
export class SubmittedOrder extends strictRecord({ error: int, order_id: anyText }) {}

/** The road to an order. What an operation gives is absent after a failure, which `getErrInfo` explains. */
export class SubmitMaterialGoodsOrderReques extends ZelvoBaseRequest {
  endpoint = 'flow/creatorder';

  /** The checkout preview of one goods that is bought at once. A failure is shown in a toast. */
  async creatOrder(id: string, addressId: string | undefined, goodsNum: string, sec_id?: Id | string) {
    const data = { id, num: goodsNum, sec_id, address_id: addressId ?? '' };
    await this.setApiUrl('flow/creatorder').setData(data).handle();
    const preview = this.answer(CheckoutAnswer)?.data;
    if (!preview) ZelvoBaseApp.showAndDismiss('error', this.getErrInfo());
    return preview;
  }

  /** Places the order that `SubmitMaterialOrderDataManager.toJson` describes. */
  async submitOrder(order: JsonObject, sec_id?: Id | string) {
    await this.setApiUrl('flow/down')
      .setData({ ...order, sec_id })
      .handle();
    return this.answer(SubmittedOrder);
  }

  /** Why `submitOrder` failed; empty when no answer came. */
  get refusal() {
    const data = this.getData() ?? '';
    if (typeof data === 'string') return data;
    return isObject(data) && data.msg ? `订单提交失败：${data.msg}` : '订单提交失败';
  }

  /** Submits an order that exists already, as `paymentJson` describes it. A failure is shown in a toast. */
  async payAgain(order: JsonObject, sec_id?: Id | string) {
    await this.setApiUrl('flow/surplus/down')
      .setData({ ...order, sec_id })
      .handle();
    if (!this.isSuccess()) ZelvoBaseApp.showAndDismiss('error', this.getErrInfo());
    return this.answer(SubmittedOrder);
  }

  /** Whether the shopper has a pay password. */
  async checkPayPaw() {
    await this.setApiUrl('user/checked/payPassword').setData().handle();
    return this.isSuccess();
  }
}
