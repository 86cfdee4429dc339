import { list, strictRecord, text } from '@/models/record';
import { barterGoods } from './barterGoods';

/** Goods for exchange that a search has found. */
export class BarterListModel extends strictRecord({
  ...barterGoods,
  goods_img: text,
  goods_msg_img: list(text),
}) {}
