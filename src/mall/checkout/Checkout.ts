import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '@/common/ask';
import type { Payment } from '@/common/payment/Payment';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { WalletEvent } from '@/core/events/WalletEvent';
import { AddressRequest } from '@/mall/addresses/AddressRequest';
import type { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import { OLAddShopCartSuccess } from '@/mall/cart/cartRequests';
import { OLCartRequest } from '@/mall/cart/OLCartRequest';
import { OrderRequest } from '@/mall/orders/OrderRequest';
import type { Id } from '@/models/json';
import { orderPay } from './OrderPayRequest';
import { creatOrder, SubmitMaterialGoodsOrderReques } from './SubmitMaterialGoodsOrderReques';
import { type CheckoutType, SubmitMaterialOrderDataManager } from './SubmitMaterialOrderDataManager';
import type { SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

export interface CheckoutProps {
  data: SubmitMaterialOrderModel;
  /** 0 from the cart, 1 bought at once, 2 an order that exists already. */
  type: CheckoutType;
  /** The flash sale; for an order that exists, its "extension_id". */
  secId?: Id | string;
  /** For an order that exists, its "sec_id": the mall tells its price by that. */
  orderSecId?: string;
  /** When the prices of a flash sale end, in seconds since 1970. */
  saleEnd?: number;
  /** The goods bought at once, or the order that exists. */
  goodsId?: string;
  goodsNum?: number;
}

/** How a tap on "submit" ended, where the page has something to do. */
type Outcome =
  /** The order is paid. */
  | { kind: 'done' }
  /** It stands in the shopper's list, and isn't paid yet. */
  | { kind: 'placed' }
  | { kind: 'passwordMissing' }
  | { kind: 'addressMissing' }
  | { kind: 'refused'; message: string };

/**
 * The road from the confirmed order to its payment. A page places one order at most: once it exists, further taps
 * pay it, and what was changed on the page since is changed in that order.
 */
export class Checkout {
  readonly order: SubmitMaterialOrderDataManager;
  /** The order, as soon as it exists on the server. */
  private orderId?: string;
  /** With what it was submitted, while only its payment is missing. */
  private submitted?: string;
  private isPaid = false;
  /** The preview that is there, or on its way, answers an earlier question. */
  private isOutdated = false;
  /** The address book has changed since the address was read. */
  private isAddressOutdated = false;

  /** @param tellPaymentEnded Told what became of the payment by WeChat, also when the page is gone. */
  constructor(
    private given: CheckoutProps,
    private payment: Payment,
    private tellPaymentEnded: (isPaid: boolean) => void,
  ) {
    this.order = new SubmitMaterialOrderDataManager(given.data, given.type);
    if (given.type === 2) this.orderId = given.goodsId;
  }

  /** An order that doesn't exist yet goes by what it comes from. */
  get thing() {
    const { type, goodsId } = this.given;
    if (type === 2) return new OrderListRefreshEvent(goodsId);
    return new OrderListRefreshEvent(undefined, type === 0 ? 'cart' : `goods ${goodsId}`);
  }

  submit() {
    return this.payment.submit(this.order.content, () => this.placeAndPay());
  }

  /** An order that was placed here is still to be paid. */
  get isUnpaid() {
    return this.given.type !== 2 && this.orderId !== undefined && !this.isPaid;
  }

  async changeAddress(address: UserAddressModel) {
    this.order.address = address;
    this.isOutdated = true;
    await this.payment.prepare(() => this.readPreview());
  }

  /** The order goes to its address as that stands in the book now. */
  async followAddress() {
    this.isAddressOutdated = this.isOutdated = true;
    await this.payment.prepare(async () => (await this.readAddress()) && (await this.confirmPreview()));
  }

  /** Shows what the order costs now. */
  async renew() {
    this.isOutdated = true;
    await this.payment.prepare(() => this.confirmPreview());
  }

  /** Reads the preview anew. The shopper is told what differs from what the page has shown. */
  private async confirmPreview() {
    const { order } = this;
    const shown = order.terms;
    this.isOutdated = true;
    if (!(await this.readPreview()) || !order.canBeOrdered) return false;
    const { terms } = order;
    const changed = Object.keys(terms).find((term) => terms[term] !== shown[term]);
    if (changed && this.payment.isWanted)
      ZelvoBaseApp.showAndDismiss('normal', `${changed}有变化，请确认后再提交`);
    return !changed;
  }

  private async readPreview() {
    const { order } = this;
    while (this.isOutdated) {
      if (!(await this.readAddress())) return false;
      this.isOutdated = false;
      const preview = await this.previewFor(order.address?.id?.toString());
      if (!preview) return false;
      if (!this.isOutdated) order.update(preview);
    }
    return true;
  }

  /** The usual address takes the place of one that is gone. */
  private async readAddress() {
    if (!this.isAddressOutdated) return true;
    const addresses = await new AddressRequest().getAddressList({ quiet: true, toast: 'error' });
    if (!addresses) return false;
    const { order } = this;
    order.address =
      addresses.find(({ id }) => id === order.address?.id) ?? addresses.find(({ isDefault }) => isDefault);
    this.isAddressOutdated = false;
    return true;
  }

  private async placeAndPay(): Promise<Outcome | undefined> {
    const { order, orderId, payment } = this;
    // Who comes back to this page is led on once more.
    if (this.isPaid) return { kind: 'done' };
    const { secId } = this.given;
    // What the page shows at the tap is what is ordered.
    const { content } = order;
    const body = orderId ? order.paymentJson(orderId) : order.toJson();
    if (orderId && this.submitted === content) return this.pay(orderId);

    if (!orderId && !order.address) return { kind: 'addressMissing' };
    if (!(await payment.hasPayPassword())) return undefined;
    if (order.balance > 0 && !body.password) return { kind: 'passwordMissing' };
    const isConfirmed = await this.confirmPreview();
    if (!payment.hasStayed() || !isConfirmed) return undefined;
    if (!orderId) body.order_id = order.preview.order_id;

    // Until the answer has come, nobody knows with what the order stands there.
    this.submitted = undefined;
    const { submitOrder, payAgain } = SubmitMaterialGoodsOrderReques;
    const request = await payment.send(orderId ? payAgain(body, secId) : submitOrder(body, secId), {
      also: [new WalletEvent('order'), ...(this.given.type === 0 ? [new OLAddShopCartSuccess()] : [])],
    });
    if (!request) return undefined;
    if (!request.isSuccess()) {
      if (!orderId && !request.isLoginExpired) return { kind: 'refused', message: request.refusal };
      tellFailure(request, { toast: 'error' });
      return undefined;
    }
    const { error, order_id } = request.submitted ?? {};
    this.orderId = order_id ?? orderId;
    // Also an answer that can't be read means that the mall has taken the order: it isn't placed again.
    if (error === 2 || error === undefined || !this.orderId) {
      this.isPaid = true;
      return { kind: 'done' };
    }
    if (error) return { kind: 'refused', message: '订单尚未支付，请稍后再试' };
    this.submitted = content;
    return this.pay(this.orderId);
  }

  private async pay(orderId: string): Promise<Outcome | undefined> {
    const wxpay = await orderPay(orderId);
    const ended = (isPaid: boolean) => this.paymentEnded(isPaid);
    if (wxpay) await this.payment.byWeChat(wxpay.toJson(), ended, new OrderListRefreshEvent(orderId));
    return this.isPaid ? undefined : { kind: 'placed' };
  }

  private paymentEnded(isPaid: boolean) {
    this.isPaid ||= isPaid;
    this.tellPaymentEnded(isPaid);
  }

  private previewFor(addressId?: string) {
    const { type, goodsId = '', goodsNum, secId, orderSecId } = this.given;
    const sec_id = type === 2 ? orderSecId : secId;
    if (this.orderId) return new OrderRequest().orderPay(this.orderId, { addressId, sec_id });
    if (type === 0) return new OLCartRequest().flow(addressId);
    // Without its flash sale the goods would be shown at another price than it is sold for.
    return creatOrder(goodsId, addressId, String(goodsNum), secId);
  }
}
