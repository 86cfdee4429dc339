import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import type { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import { OLCartRequest } from '@/mall/cart/OLCartRequest';
import { OrderRequest } from '@/mall/orders/OrderRequest';
import type { Id } from '@/models/json';
import { Notifier } from '@/toolkit/Notifier';
import { OrderPayRequest } from './OrderPayRequest';
import { SubmitMaterialGoodsOrderReques } from './SubmitMaterialGoodsOrderReques';
import { type CheckoutType, SubmitMaterialOrderDataManager } from './SubmitMaterialOrderDataManager';
import type { SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

export interface CheckoutProps {
  data: SubmitMaterialOrderModel;
  /** 0 from the cart, 1 bought at once, 2 an order that exists already. */
  type: CheckoutType;
  /** The flash sale; for an order that exists, its "extension_id". */
  secId?: Id | string;
  /** The goods bought at once, or the order that exists. */
  goodsId?: string;
  goodsNum?: number;
}

/** How a tap on "submit" ended, where the page has something to do. */
export type Outcome =
  /** Nothing is left to pay. */
  | { kind: 'done' }
  | { kind: 'passwordMissing' }
  | { kind: 'noPayPassword'; message: string }
  | { kind: 'refused'; message: string };

/**
 * The road from the confirmed order to its payment. A page places one order at most: once it exists, further taps
 * pay it, and what was changed on the page since is changed in that order. One thing happens at a time: while an
 * order or a new preview is on its way, a tap does nothing.
 */
export class Checkout {
  readonly order: SubmitMaterialOrderDataManager;
  readonly busy = new Notifier(false);
  /** The order, as soon as it exists on the server. */
  private orderId?: string;
  /** With what it was submitted, while only its payment is missing. */
  private submitted?: string;

  constructor(private given: CheckoutProps) {
    this.order = new SubmitMaterialOrderDataManager(given.data, given.type);
    if (given.type === 2) this.orderId = given.goodsId;
  }

  submit() {
    return this.alone(() => this.placeAndPay());
  }

  /** The shopper keeps the new address even if the mall can't compute the order anew. */
  changeAddress(address: UserAddressModel) {
    return this.alone(async () => {
      this.order.address = address;
      const preview = await this.previewFor(String(address.id));
      if (preview) this.order.update(preview);
    });
  }

  private async alone<T>(action: () => Promise<T>) {
    if (this.busy.value) return undefined;
    this.busy.value = true;
    try {
      return await ZelvoBaseApp.whileLoading(action());
    } finally {
      this.busy.value = false;
    }
  }

  private async placeAndPay(): Promise<Outcome | undefined> {
    const { order, orderId } = this;
    const { secId } = this.given;
    // What the page shows at the tap is what is ordered.
    const { content } = order;
    const body = orderId ? order.paymentJson(orderId) : order.toJson();
    if (orderId && this.submitted === content) return this.pay(orderId);

    const request = new SubmitMaterialGoodsOrderReques();
    if (!(await request.checkPayPaw())) {
      const message = request.getErrInfo();
      if (message.includes('设置支付密码')) return { kind: 'noPayPassword', message };
      ZelvoBaseApp.showAndDismiss('error', message);
      return undefined;
    }
    if (order.balance > 0 && !body.password) return { kind: 'passwordMissing' };

    // Until the answer has come, nobody knows with what the order stands there.
    this.submitted = undefined;
    const answer = await (orderId ? request.payAgain(body, secId) : request.submitOrder(body, secId));
    if (!request.isSuccess()) return orderId ? undefined : { kind: 'refused', message: request.refusal };
    if (!answer) return { kind: 'refused', message: '' };
    this.orderId = answer.order_id ?? orderId;
    if (answer.error === 2) return { kind: 'done' };
    // The mall took the submission and wants nothing more for now: no failure, and nothing to pay.
    if (answer.error !== 0) return undefined;
    this.submitted = content;
    return this.pay(this.orderId ?? '');
  }

  /** Hands the payment to the native app, which reports later what became of it. */
  private async pay(orderId: string) {
    const wxpay = await new OrderPayRequest().orderPay(orderId);
    if (wxpay) new ZelvoNativePagePlugin().gotoWxPay(wxpay.toJson());
    return undefined;
  }

  private previewFor(addressId: string) {
    const { type, goodsId = '', goodsNum, secId } = this.given;
    if (this.orderId) return new OrderRequest().orderPay(this.orderId, { addressId });
    if (type === 0) return new OLCartRequest().flow(addressId);
    // Without its flash sale the goods would be shown at another price than it is sold for.
    return new SubmitMaterialGoodsOrderReques().creatOrder(goodsId, addressId, String(goodsNum), secId);
  }
}
