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
 * The road from the confirmed order to its payment. One thing happens at a time: while an order is on its way
 * or a new preview is, a further tap does nothing.
 */
export class Checkout {
  readonly order: SubmitMaterialOrderDataManager;
  readonly busy = new Notifier(false);
  /** The order that was placed here and still waits for its payment. */
  private unpaid?: { id: string; content: string };

  constructor(private given: CheckoutProps) {
    this.order = new SubmitMaterialOrderDataManager(given.data, given.type);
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
    const { order, given } = this;
    // What the page shows at the tap is what is ordered.
    const content = order.content;
    const body = order.type === 2 ? order.paymentJson() : order.toJson();
    if (this.unpaid?.content === content) return this.pay(this.unpaid.id);

    const request = new SubmitMaterialGoodsOrderReques();
    if (!(await request.checkPayPaw())) {
      const message = request.getErrInfo();
      return message.includes('设置支付密码') ? { kind: 'noPayPassword', message } : undefined;
    }
    if (order.balance > 0 && !body.password) return { kind: 'passwordMissing' };

    const submitted = await (order.type === 2
      ? request.payAgain(body, given.secId)
      : request.submitOrder(body, given.secId));
    if (!request.isSuccess() && order.type !== 2) return { kind: 'refused', message: request.refusal };
    if (submitted?.error === 2) return { kind: 'done' };
    if (submitted?.error !== 0) return undefined;
    const id = submitted.order_id ?? '';
    this.unpaid = { id, content };
    return this.pay(id);
  }

  /** Hands the payment to the native app, which reports later what became of it. */
  private async pay(orderId: string) {
    const payment = await new OrderPayRequest().orderPay(orderId);
    if (payment?.wxpay) new ZelvoNativePagePlugin().gotoWxPay(payment.wxpay.toJson());
    return undefined;
  }

  private async previewFor(addressId: string) {
    const { type, goodsId = '', goodsNum } = this.given;
    if (type === 0) return new OLCartRequest().flow(addressId);
    if (type === 2) return new OrderRequest().orderPay(goodsId, { addressId });
    const request = new SubmitMaterialGoodsOrderReques();
    const preview = await request.creatOrder(goodsId, addressId, String(goodsNum));
    if (!preview) ZelvoBaseApp.showAndDismiss('error', request.getErrInfo());
    return preview;
  }
}
