import { tellFailure } from '@/common/ask';
import type { Payment } from '@/common/payment/Payment';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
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
  /** 0: an order from the cart. 1: Buy Now. 2: an existing order. */
  type: CheckoutType;
  /** The id of the flash sale or, for an existing order, its "extension_id". Sent when the order is submitted. */
  secId?: Id | string;
  /**
   * The "sec_id" of an existing order. It is sent instead of `secId` when the preview is loaded, because the mall needs
   * it to calculate the price.
   */
  orderSecId?: string;
  /** The end of the flash sale, in seconds since 1970. */
  saleEnd?: number;
  /** For Buy Now, the product's id. For an existing order, the order's id. */
  goodsId?: string;
  goodsNum?: number;
}

/** The outcomes that the page must handle after the shopper has tapped the submit button. */
type Outcome =
  /** The order has been paid for. */
  | { kind: 'done' }
  /** The order has been placed, but not paid for yet. */
  | { kind: 'placed' }
  | { kind: 'passwordMissing' }
  | { kind: 'addressMissing' }
  | { kind: 'refused'; message: string };

/**
 * Places an order and takes the payment for it. Each checkout page places at most one order. If the shopper submits
 * again, they pay for the same order, including any changes that they have made in the meantime.
 */
export class Checkout {
  readonly order: SubmitMaterialOrderDataManager;
  /** The order's id. Undefined until the order has been placed. */
  private orderId?: string;
  /** The content of the order when it was last submitted. Set only while the order is waiting for a WeChat payment. */
  private submitted?: string;
  private isPaid = false;
  /** True if the price or the address might have changed since the preview was requested. */
  private isOutdated = false;
  /** True if the address book has changed since the address was loaded. */
  private isAddressOutdated = false;

  /** @param tellPaymentEnded Called with the result of the WeChat payment, even if the page has been closed. */
  constructor(
    private given: CheckoutProps,
    private payment: Payment,
    private tellPaymentEnded: (isPaid: boolean) => void,
  ) {
    this.order = new SubmitMaterialOrderDataManager(given.data, given.type);
    if (given.type === 2) this.orderId = given.goodsId;
  }

  /** The event that identifies this order. A new order is identified by its origin: the cart or a product. */
  get thing() {
    const { type, goodsId } = this.given;
    if (type === 2) return new OrderListRefreshEvent(goodsId);
    return new OrderListRefreshEvent(undefined, type === 0 ? 'cart' : `goods ${goodsId}`);
  }

  submit() {
    return this.payment.submit(this.order.content, () => this.placeAndPay());
  }

  /** Whether an order was placed on this page, but hasn't been paid for yet. */
  get isUnpaid() {
    return this.given.type !== 2 && this.orderId !== undefined && !this.isPaid;
  }

  async changeAddress(address: UserAddressModel) {
    this.order.address = address;
    this.isOutdated = true;
    await this.payment.prepare(() => this.readPreview());
  }

  /** Reloads the delivery address from the address book, and then reloads the preview. */
  async followAddress() {
    this.isAddressOutdated = this.isOutdated = true;
    await this.payment.prepare(async () => (await this.readAddress()) && (await this.confirmPreview()));
  }

  /** Reloads the preview after an event that might have changed the price. */
  async renew() {
    this.isOutdated = true;
    await this.payment.prepare(() => this.confirmPreview());
  }

  /**
   * Reloads the preview and returns whether it still matches what the page shows. If not, a toast tells the shopper
   * what has changed.
   */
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

  /** Reloads the address if necessary. If the address has been deleted, the default address replaces it. */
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
    // The shopper has paid and then returned to this page, so the page opens the order list again.
    if (this.isPaid) return { kind: 'done' };
    const { secId } = this.given;
    // Read the content now, because the shopper might change something on the page while the requests are running.
    const { content } = order;
    const body = orderId ? order.paymentJson(orderId) : order.toJson();
    if (orderId && this.submitted === content) return this.pay(orderId);

    if (!orderId && !order.address) return { kind: 'addressMissing' };
    if (!(await payment.hasPayPassword())) return undefined;
    if (order.balance > 0 && !body.password) return { kind: 'passwordMissing' };
    const isConfirmed = await this.confirmPreview();
    if (!payment.checkStillHere() || !isConfirmed) return undefined;
    if (!orderId) body.order_id = order.preview.order_id;

    // Until the mall has responded, it is unknown whether the order has the old content or the new content.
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
    // The mall has accepted the order. If the response doesn't say whether the order is paid, or contains no order id,
    // treat the order as paid, so that the shopper can't place it again on this page.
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
    // Without `secId`, the preview would show the normal price instead of the flash sale price.
    return creatOrder(goodsId, addressId, String(goodsNum), secId);
  }
}
