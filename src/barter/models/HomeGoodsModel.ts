import { id, int, keys, list, strictRecord, text } from '@/models/record';

const goods = {
  ...keys(id, 'goods_id brand_id cat_id'),
  ...keys(text, 'goods_name goods_img pu vip shop_price'),
  is_best: int,
};
const marked = { ...goods, ...keys(int, 'is_hot is_new') };
const described = { ...marked, ...keys(text, 'goods_brief goods_shield') };

export class Best extends strictRecord({ ...described, volume: int }) {}
export class Hot extends strictRecord(described) {}
export class Product extends strictRecord(described) {}
// biome-ignore lint/suspicious/noShadowRestrictedNames: this file doesn't need the global `Date`
export class Date extends strictRecord({ ...marked, count: int }) {}
export class Important extends strictRecord({ ...goods, goods_shield: text, volume: int }) {}

/**
 * A product in the sales ranking. `pu` is the normal price. `vip` is the price for members, which can contain a "¥".
 */
export class HotX extends strictRecord({ ...marked, count: int, shield_price: text }) {}

export class DataList extends strictRecord({ best: list(Best), hot: list(Hot), products: list(Product) }) {}

/** `hot` is the sales ranking. */
export class HomeGoodsModel extends strictRecord({
  data_list: DataList,
  date_list: list(Date),
  hot: list(HotX),
  important: list(Important),
}) {}
