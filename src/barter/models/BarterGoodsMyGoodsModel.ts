import { keys, list, strictRecord, text } from '@/models/record';
import { barterGoods, Page } from './barterGoods';

/** A product that the shopper can offer for exchange. */
export class X extends strictRecord({
  ...barterGoods,
  ...keys(list(text), 'goods_img goods_msg_img'),
}) {}

export class BarterGoodsMyGoodsModel extends strictRecord({ list: list(X), page: Page }) {}
