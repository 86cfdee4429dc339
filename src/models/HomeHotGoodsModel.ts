import { Img } from './GoodsSuggestListModel';
import { id, int, keys, strictRecord, text } from './record';

/** One of the week's best sellers on the home page. */
export class HomeHotGoodsModel extends strictRecord({
  ...keys(text, 'activity_type brief formatted_saving_price goods_brief'),
  goods_count: int,
  goods_id: id,
  ...keys(text, 'goods_managemode goods_name goods_sn goods_vedio_url'),
  id,
  ...keys(text, 'manage_mode market_price name'),
  object_id: id,
  ...keys(text, 'promote_end_date promote_price promote_start_date'),
  sales_volume: int,
  saving_price: text,
  seller_id: id,
  ...keys(text, 'seller_logo seller_name shop_price'),
  store_id: id,
  ...keys(text, 'store_logo store_name unformatted_market_price'),
  unformatted_promote_price: int,
  ...keys(text, 'unformatted_shop_price goods_type_title'),
  img: Img,
}) {}
