import { isObject } from './json';
import { id, int, type Kind, keys, list, strictRecord, text } from './record';
import { UserInfo } from './UserInfo';

/** How many orders the user has in each state. */
export class Order extends strictRecord(
  keys(int, 'all_num no_paid_num no_deliver_goods no_received_num complete_num return_num'),
) {}

export class Funds extends strictRecord({
  user_money: text,
  ...keys(int, 'pay_points bonus_count coupons_count store_count goods_count history'),
}) {}

export class BestGoods extends strictRecord({
  goods_id: id,
  ...keys(text, 'goods_name market_price shop_price goods_thumb'),
}) {}

const userOrNobody = (value: unknown) => (isObject(value) ? UserInfo.fromJson(value) : undefined);

/** The record of the signed-in user. For a guest, the mall sends an empty list, false or nothing instead. */
const somebody: Kind<UserInfo | undefined> = {
  lenient: userOrNobody,
  strict: userOrNobody,
  unwritten: 'absent',
};

/** The signed-in user's record, with their balance, points and number of orders. */
export class MineUserInfo extends strictRecord({
  order: Order,
  funds: Funds,
  userInfo: somebody,
  best_goods: list(BestGoods),
}) {}
