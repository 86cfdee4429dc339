import { int, keys, strictRecord, text } from '@/models/record';
import { barterGoods } from './barterGoods';

/** A product that somebody offers for exchange. */
export class BarterGoodsShopClassModel extends strictRecord({
  ...barterGoods,
  ...keys(text, 'goods_img goods_msg_img'),
  ...keys(int, 'distance is_delete sales'),
}) {}
