import { id, int, keys, list, strictRecord, text } from '@/models/record';
import { Page } from './barterGoods';
import { barterOrder } from './barterOrder';

export class UserGoods extends strictRecord({
  goods_id: id,
  goods_img: list(text),
  ...keys(text, 'title price'),
  user_goods_num: int,
}) {}

/**
 * An exchange in the list of exchanges. `price` is the amount that the buyer pays in value units, and `shield_price` is
 * the price of one item of the seller's goods. In `BarterOrderDetailModel`, these keys are called `pay_money` and
 * `price`.
 */
export class X extends strictRecord({
  ...barterOrder,
  shield_price: text,
  goods_img: list(text),
  user_goods: UserGoods,
}) {}

export class BarterOrderListModel extends strictRecord({ list: list(X), page: Page }) {}
