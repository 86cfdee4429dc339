import { list, strictRecord, text } from '@/models/record';
import { barterGoods } from './barterGoods';

/** A product in the search results of the barter edition. */
export class BarterListModel extends strictRecord({
  ...barterGoods,
  goods_img: text,
  goods_msg_img: list(text),
}) {}
