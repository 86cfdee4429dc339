import { ShopInfo } from '@/models/OLGoodsInfoModel';
import { id, int, keys, list, strictRecord, text } from '@/models/record';

export class StoreGoods extends strictRecord({
  goods_id: id,
  goods_sn: text,
  brand_id: id,
  ...keys(text, 'goods_name goods_thumb shop_price promote_price'),
  cat_id: id,
  market_price: text,
  ...keys(int, 'goods_number sales_volume'),
  /** Prices without a currency sign. */
  ...keys(text, 'yuan_shop yuan_market'),
  ...keys(int, 'is_best is_hot is_new'),
}) {}

/** A store, with one page of its products. */
export class StoreAndGoodsModel extends strictRecord({
  detail: ShopInfo,
  goods: list(StoreGoods),
  category: list(strictRecord({ cat_id: id, cat_name: text, opennew: int })),
  collnum: int,
  /** `ect` is 1 if the signed-in shopper follows the store. */
  collect: strictRecord({ ect: int, num: int }),
  root_path: text,
}) {}
