import { id, int, keys, list, readOnly, strictRecord, text, textOrEmpty } from '@/models/record';

/** A voucher goods in a row of the store lists. */
export class StoreGoods extends strictRecord({
  goods_id: id,
  ...keys(text, 'goods_name goods_thumb market_price shop_price'),
  ...keys(readOnly(int), 'is_best is_new is_hot'),
  goods_label: readOnly(list(textOrEmpty)),
}) {}

/** A store as the lists show it. */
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
  /** By this id the store's page knows it. */
  user_id: id,
  is_discount: readOnly(int),
  /** Tenths of the bill that are paid: "8.5" of 10. */
  discount_price: readOnly(text),
}) {}
