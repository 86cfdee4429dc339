import { id, int, keys, readOnly, strictRecord, text } from './record';

/** The addresses of a picture in three sizes. Any of them can be missing. */
export class Img extends strictRecord(keys(text, 'small thumb url')) {}

/** A product that is suggested in the VIP centre. */
export class GoodsSuggestListModel extends strictRecord({
  ...keys(text, 'activity_type brief formatted_saving_price goods_brief'),
  goods_id: id,
  ...keys(text, 'goods_managemode goods_name goods_sn'),
  ...keys(readOnly(text), 'vip pu goods_shield'),
  goods_vedio_url: text,
  id,
  ...keys(text, 'manage_mode market_price name'),
  object_id: id,
  ...keys(text, 'promote_end_date promote_price promote_start_date'),
  sales_volume: int,
  saving_price: text,
  seller_id: id,
  ...keys(text, 'seller_logo seller_name shield_price shop_price'),
  store_id: id,
  ...keys(text, 'store_logo store_name unformatted_market_price'),
  unformatted_promote_price: int,
  unformatted_shop_price: text,
  img: Img,
}) {}
