import type { Id, JsonObject } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import type { ExpressInfo, StoreList, SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

/** From where an order is confirmed: the cart, a goods page, or the order list, where it exists already. */
export type CheckoutType = 0 | 1 | 2;

const { parseDouble } = ZelvoModelDataParseUtil;

/** What the shopper confirms: the preview with the choices made on the page, and the amounts that follow. */
export class SubmitMaterialOrderDataManager {
  consignee?: Id;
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

  /** Takes a new preview, and keeps the shipping choices that it still offers. */
  update(preview: SubmitMaterialOrderModel) {
    const chosen = this.shipping;
    const isChosen = (offer: ExpressInfo) =>
      chosen.some((one) => one.ru_id === offer.ru_id && one.shipping_id === offer.shipping_id);
    this.preview = preview;
    this.consignee = preview.default_address?.id;
    this.shipping = [];
    this.noShippingShopNames = [];
    for (const { shop_info: offers = [], shop_list: goods } of preview.stores) {
      const shipping = offers.find(isChosen) ?? offers[0];
      if (shipping) this.shipping.push(shipping);
      else this.noShippingShopNames.push(goods?.[0]?.shop_name ?? '');
    }
  }

  choose(store: StoreList, shipping: ExpressInfo) {
    this.shipping[this.preview.stores.indexOf(store)] = shipping;
  }

  get totalShippingFee() {
    return this.shipping.reduce((sum, { fee }) => sum + fee, 0);
  }

  /** Goods and shipping. */
  get total() {
    return parseDouble(this.preview.cart_goods_list?.order_total) + this.totalShippingFee;
  }

  get balance() {
    return parseDouble(this.preview.user_money);
  }

  /** What is left to pay once the balance has been used. */
  get amountToPay() {
    return Math.max(this.total - this.balance, 0);
  }

  get shippingIds() {
    return this.shipping.map(({ ru_id, shipping_id }) => ({ ru_id, shipping_id }));
  }

  /** The order as it is placed. */
  toJson(): JsonObject {
    const goods = this.preview.stores[0]?.shop_list?.[0];
    return {
      consignee: this.consignee,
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
}
