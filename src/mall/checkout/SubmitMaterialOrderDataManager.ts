import type { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import { type JsonObject, jsonText } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import type { ExpressInfo, SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

/** From where an order is confirmed: the cart, a goods page, or the order list, where it exists already. */
export type CheckoutType = 0 | 1 | 2;

const { parseDouble } = ZelvoModelDataParseUtil;
const roundedYuan = (amount: number) => Math.round(amount * 100) / 100;

/** What the shopper confirms: the preview with the choices made on the page, and the amounts that follow. */
export class SubmitMaterialOrderDataManager {
  address?: UserAddressModel;
  /** The chosen shipping of each store that ships at all, in the order of the stores. */
  shipping: ExpressInfo[] = [];
  /** The stores that offer no shipping; while there are any, nothing can be ordered. */
  noShippingShopNames: string[] = [];
  password = '';

  constructor(
    public preview: SubmitMaterialOrderModel,
    readonly type: CheckoutType,
  ) {
    this.update(preview);
  }

  /** Takes another preview, and keeps the address and the shipping choices that it still offers. */
  update(preview: SubmitMaterialOrderModel) {
    this.address ??= preview.default_address;
    const chosen = this.shipping;
    const isChosen = (offer: ExpressInfo) =>
      chosen.some((one) => one.ru_id === offer.ru_id && one.shipping_id === offer.shipping_id);
    this.preview = preview;
    this.shipping = [];
    this.noShippingShopNames = [];
    for (const { shop_info: offers = [], shop_list: goods } of preview.stores) {
      const shipping = offers.find(isChosen) ?? offers[0];
      if (shipping) this.shipping.push(shipping);
      else this.noShippingShopNames.push(goods?.[0]?.shop_name ?? '');
    }
  }

  get totalShippingFee() {
    return roundedYuan(this.shipping.reduce((sum, { fee }) => sum + fee, 0));
  }

  /** Goods and shipping. */
  get total() {
    return roundedYuan(parseDouble(this.preview.cart_goods_list?.order_total) + this.totalShippingFee);
  }

  get balance() {
    return parseDouble(this.preview.user_money);
  }

  /** What is left to pay online once the balance has been used. */
  get amountToPay() {
    return Math.max(this.total - this.balance, 0).toFixed(2);
  }

  get canBeOrdered() {
    return this.noShippingShopNames.length === 0;
  }

  /** What the shopper agrees to when he submits the order, by the words that tell him of a change. */
  get terms(): Record<string, string> {
    const lines = this.preview.stores.flatMap(({ shop_list = [] }) => shop_list);
    const { id, consignee, mobile, address } = this.address ?? {};
    return {
      金额: String([this.total, this.balance]),
      商品: String(
        lines.map((line) => [line.goods_id, line.goods_attr, line.goods_number, line.goods_price]),
      ),
      收货地址: String([id, consignee, mobile, address]),
      配送方式: jsonText(this.shippingIds),
    };
  }

  /** Differs as soon as something else would be ordered, or go elsewhere. */
  get content() {
    const { password, order_id, ...content } = this.toJson();
    return jsonText(content);
  }

  /** The body of a new order. */
  toJson(): JsonObject {
    const goods = this.preview.stores[0]?.shop_list?.[0];
    return {
      consignee: this.address?.id,
      shipping: this.shippingIds,
      postdata: { inv_payee: '0', inv_content: '0' },
      uc_id: '0',
      creattype: String(this.type),
      id: String(goods?.goods_id ?? ''),
      num: goods?.goods_number ?? '0',
      password: this.password,
      order_id: this.preview.order_id,
    };
  }

  /** The body for the payment of an order that exists. */
  paymentJson(order_id: string): JsonObject {
    return {
      password: this.password,
      order_id,
      shipping_ids: this.shippingIds,
      address_id: this.address?.id?.toString(),
    };
  }

  private get shippingIds() {
    return this.shipping.map(({ ru_id, shipping_id }) => ({ ru_id, shipping_id }));
  }
}
