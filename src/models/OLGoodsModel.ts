import { id, int, type Kind, keys, list, strictRecord, text } from './record';

const labels: Kind<string[], string[]> = {
  ...list(text),
  lenient: (value, key) => list(text).lenient(value, key) as string[],
  strict: (value, key) => list(text).strict(value, key) ?? [],
};

/** A product in a product grid. Only the prices in `…_formated` include the currency sign. */
export class OLGoodsModel extends strictRecord({
  goods_id: id,
  ...keys(text, 'goods_name market_price shop_price promote_price'),
  ...keys(int, 'promote_start_date promote_end_date'),
  goods_thumb: text,
  ...keys(int, 'sales_volume goods_stock'),
  ...keys(text, 'market_price_formated shop_price_formated'),
  /** 1 means yes. */
  ...keys(int, 'is_best is_hot is_new'),
  goods_label: labels,
}) {}
