import type { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import { type JsonObject, jsonText } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import type { ExpressInfo, SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

/** Where the order comes from. 0: the cart. 1: Buy Now on a product page. 2: the order list, for an existing order. */
export type CheckoutType = 0 | 1 | 2;

const { parseDouble } = ZelvoModelDataParseUtil;
const roundedYuan = (amount: number) => Math.round(amount * 100) / 100;

/** The order on the checkout page: the mall's preview, the shopper's choices, and the resulting amounts. */
export class SubmitMaterialOrderDataManager {
  address?: UserAddressModel;
  /** The chosen shipping method of each store. Stores without shipping are left out. */
  shipping: ExpressInfo[] = [];
  /** The names of the stores that offer no shipping. If there are any such stores, the order can't be placed. */
  noShippingShopNames: string[] = [];
  password = '';

  constructor(
    public preview: SubmitMaterialOrderModel,
    readonly type: CheckoutType,
  ) {
    this.update(preview);
  }

  /** Replaces the preview. Keeps the address, and the chosen shipping methods that are still offered. */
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

  /** The price of the products plus shipping. */
  get total() {
    return roundedYuan(parseDouble(this.preview.cart_goods_list?.order_total) + this.totalShippingFee);
  }

  get balance() {
    return parseDouble(this.preview.user_money);
  }

  /** The amount that is left to pay with WeChat after the balance has been used. */
  get amountToPay() {
    return Math.max(this.total - this.balance, 0).toFixed(2);
  }

  get canBeOrdered() {
    return this.noShippingShopNames.length === 0;
  }

  /**
   * The parts of the order that the shopper agrees to by submitting it. If one of them changes, a toast shows its key.
   */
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

  /**
   * Identifies what the shopper submits: the first product, the address and the shipping methods. Submitting the same
   * content again pays for the order that exists already.
   */
  get content() {
    const { password, order_id, ...content } = this.toJson();
    return jsonText(content);
  }

  /** Returns the request body for a new order. */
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

  /** Returns the request body for the payment of an existing order. */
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
