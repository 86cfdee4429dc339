import { list, strictRecord, text } from '@/models/record';
import { barterGoods } from './barterGoods';

/** A product for exchange in the search results. */
export class BarterListModel extends strictRecord({
  ...barterGoods,
  goods_img: text,
  goods_msg_img: list(text),
}) {}
