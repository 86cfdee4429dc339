import { anyText, id, int, keys, list, real, strictRecord, text, truth } from '@/models/record';

/** A line in the cart: a product and its quantity. */
export class OLCartGoodsModel extends strictRecord({
  ...keys(id, 'goods_id cat_id brand_id'),
  ...keys(text, 'goods_name goods_thumb'),
  ...keys(int, 'freight tid'),
  ...keys(text, 'goods_weight shipping_fee'),
  is_on_sale: int,
  cloud_id: id,
  ...keys(text, 'cloud_goodsname dis_commission'),
  is_distribution: int,
  ...keys(id, 'rec_id user_id'),
  ...keys(text, 'market_price goods_price'),
  goods_number: int,
  goods_attr: text,
  is_real: int,
  goods_attr_id: text,
  is_shipping: int,
  ...keys(id, 'ru_id warehouse_id'),
  stages_qishu: text,
  add_time: int,
  ...keys(text, 'goods_sn product_id extension_code'),
  parent_id: id,
  ...keys(int, 'is_gift model_attr'),
  area_id: id,
  is_checked: truth,
  ...keys(text, 'market_price_formated goods_price_formated'),
  original_price: real,
}) {
  /** Whether the line is selected for deletion. Used only in edit mode. */
  isSelected = false;
}

export class OLCartShopInfoModel extends strictRecord({
  shipping_id: id,
  ...keys(text, 'shipping_name insure'),
  ru_id: id,
  configure: text,
}) {}

/** A group of cart lines from one store, such as the products in one promotion. */
export class NewList extends strictRecord({ act_goods_list: list(OLCartGoodsModel) }) {}

/** A store and the cart lines for its products. */
export class CartList extends strictRecord({
  shop_name: text,
  ...keys(id, 'user_id ru_id'),
  is_checked: truth,
  shop_info: list(OLCartShopInfoModel),
  new_list: list(NewList),
}) {
  /** The cart lines of all groups. */
  get lines() {
    return this.new_list?.flatMap(({ act_goods_list: lines = [] }) => lines) ?? [];
  }
}

/** A product that is suggested below the cart. */
export class OLCartRecommentGoods extends strictRecord({
  goods_id: id,
  ...keys(text, 'goods_name market_price market_price_formated shop_price shop_price_formated goods_thumb'),
}) {}

/** The totals of the ticked lines. */
export class OLCartTotalModel extends strictRecord({
  ...keys(anyText, 'goods_price market_price goods_number discount saving'),
  ...keys(text, 'saving_formated save_rate discount_formated goods_price_formated market_price_formated'),
  ...keys(anyText, 'real_goods_count virtual_goods_count'),
}) {}

export class OLCartModel extends strictRecord({
  cart_list: list(CartList),
  total: OLCartTotalModel,
  best_goods: list(OLCartRecommentGoods),
}) {}
