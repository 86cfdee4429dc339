import { keys, list, strictRecord, text } from '@/models/record';
import { barterGoods, Page } from './barterGoods';

/** Goods that the shopper can give in an exchange. */
export class X extends strictRecord({
  ...barterGoods,
  ...keys(list(text), 'goods_img goods_msg_img'),
}) {}

export class BarterGoodsMyGoodsModel extends strictRecord({ list: list(X), page: Page }) {}
