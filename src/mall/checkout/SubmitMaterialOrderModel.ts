import { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import {
  anyText,
  id,
  int,
  keys,
  lenientRecord,
  list,
  raw,
  readOnly,
  real,
  required,
  strictRecord,
  text,
} from '@/models/record';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';

/** A product on the checkout page. */
export class ShopList extends strictRecord({
  ...keys(id, 'rec_id user_id cat_id goods_id'),
  goods_name: anyText,
  ru_id: id,
  ...keys(anyText, 'shop_name market_price market_price_formated goods_price goods_price_formated'),
  ...keys(anyText, 'goods_number goods_thumb goods_attr'),
}) {}

/** A shipping method that a store offers. */
export class ExpressInfo extends strictRecord({
  shipping_id: id,
  ...keys(anyText, 'shipping_name shipping_fee format_shipping_fee'),
  ru_id: id,
}) {
  get fee() {
    return ZelvoModelDataParseUtil.parseDouble(this.shipping_fee);
  }
}

export class Total extends lenientRecord({ price: real, price_formated: text, number: int }) {}

/**
 * The products from one store, and the shipping methods that this store offers (`shop_info`). The first method is the
 * default.
 */
export class StoreList extends strictRecord({
  shop_list: list(ShopList),
  shop_info: list(ExpressInfo),
  total: Total,
}) {}

export class CartGoodsList extends strictRecord({
  list: list(StoreList),
  ...keys(anyText, 'order_total order_total_formated discount'),
}) {}

/** The checkout preview: the mall's calculation for an order that hasn't been paid for yet. */
export class SubmitMaterialOrderModel extends strictRecord({
  order_id: readOnly(anyText),
  cart_goods_list: CartGoodsList,
  ...keys(raw, 'discount invoice_content vat_invoice can_invoice'),
  /** The part of the shopper's balance that can be used for this order. */
  user_money: anyText,
  surplus: raw,
  default_address: UserAddressModel,
}) {
  get stores() {
    return this.cart_goods_list?.list ?? [];
  }
}

/** A response that contains the checkout preview, nested in a second "data" object. */
export class CheckoutAnswer extends strictRecord({ data: required(SubmitMaterialOrderModel) }) {}
