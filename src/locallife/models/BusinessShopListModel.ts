import { id, int, keys, list, readOnly, strictRecord, text, textOrEmpty } from '@/models/record';

/** A voucher on the card of its store. */
export class StoreGoods extends strictRecord({
  goods_id: id,
  ...keys(text, 'goods_name goods_thumb market_price shop_price'),
  ...keys(readOnly(int), 'is_best is_new is_hot'),
  goods_label: readOnly(list(textOrEmpty)),
}) {}

export class BusinessShopListModel extends strictRecord({
  ...keys(int, 'browse comment'),
  distance: text,
  fabulous: int,
  goods: list(StoreGoods),
  logo_thumb: text,
  ru_id: id,
  rz_shopName: text,
  shop_id: id,
  sort_order: int,
  /** The store's id, as `StoreDetailPage` expects it. */
  user_id: id,
  is_discount: readOnly(int),
  /** The share of a bill that the shopper pays, in tenths. For example, "8.5" means 15 % off. */
  discount_price: readOnly(text),
}) {}
