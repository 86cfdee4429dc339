/*
 * Serves two kinds of discounts: bonuses, which are a fixed table grouped by state, and coupons,
 * which each session has its own list of. Receiving a coupon marks it in that list, and the next
 * request for the available coupons shows the mark.
 */
import { goodsRow, yuan } from '../goods';
import { endpoint, find, own, page, signedIn } from '../server/endpoint';
import { dateText } from '../server/time';

/**
 * The keys are the values of `bonus_type` in the request. An unknown type gives an empty list. A
 * minimum of 0 means that the bonus has no threshold.
 */
const bonuses: Record<string, [name: string, amount: number, minimum: number, range: string][]> = {
  allow_use: [
    ['新人专享红包', 10, 100, '全场通用'],
    ['青禾生活馆店庆红包', 5, 0, '青禾生活馆'],
    ['居家生活满减红包', 12.5, 159, '居家生活'],
  ],
  is_used: [['春日焕新红包', 20, 199, '全场通用']],
  expired: [
    ['年货节红包', 50, 499, '食品生鲜'],
    ['会员生日红包', 8.8, 88, '全场通用'],
  ],
};

endpoint('user/bonus', (_, { bonus_type }, call) => {
  signedIn(call);
  // Each bonus runs for 90 days. Those that can be used or have been used go from day -30 to day
  // 60, expired ones from day -110 to day -20.
  const end = bonus_type === 'expired' ? -20 : 60;
  return (bonuses[bonus_type] ?? []).map(([bonus_name, bonus_amount, request_amount, range], index) => ({
    ...{ bonus_id: 600 + index, bonus_name, bonus_amount, request_amount },
    ...{ formatted_request_amount: request_amount ? `满${yuan(request_amount)}可用` : '无门槛' },
    ...{ label_use_range: range, formatted_start_date: dateText(end - 90) },
    formatted_end_date: dateText(end),
  }));
});

const types = [
  { type: 'good_coupon', name: '店铺券', count: 23, money: [5, 10, 20, 50] },
  { type: 'task_coupon', name: '任务券', count: 4, money: [8, 15] },
  { type: 'freeship_coupon', name: '免邮券', count: 3, money: [6, 12] },
];

/**
 * Each type has its own hundred for ids: 701 to 723, 801 to 804 and 901 to 903. A count of 100 or
 * more would run into the next type's ids. The third coupon of each type is already received, and
 * the second has one item at most.
 */
const coupons = own((state) =>
  types.flatMap(({ type, name, count, money }, place) =>
    Array.from({ length: count }, (_, index) => {
      const shop = state.shops[index % state.shops.length]!;
      // The amounts repeat in turn, and the minimum order is ten times the amount: a coupon of 5
      // yuan needs 50.
      const worth = money[index % money.length]!;
      return {
        ...{ id: 701 + place * 100 + index, type, name, shop, money: worth, minimum: worth * 10 },
        isReceived: index === 2,
        goods: state.goods.filter(({ shopId }) => shopId === shop.id).slice(0, index === 1 ? 1 : 3),
      };
    }),
  ),
);

/** Guests can see the coupons, too. The fifth coupon of each type can only be earned by shopping. */
endpoint('coupon/available/coupons', (state, body, call) => {
  const offered = coupons(state).filter(({ type }) => type === body.coupon_type);
  return page(offered, body, (coupon) => ({
    ...{
      coupon_id: coupon.id,
      coupon_name: `${coupon.shop.name}${coupon.name}`,
      coupon_type_name: coupon.name,
    },
    ...{ coupon_type: coupon.id % 100 === 5 ? 'shopping' : coupon.type, available_store: coupon.shop.name },
    ...{ coupon_money: coupon.money, formatted_coupon_money: yuan(coupon.money) },
    ...{ request_amount: coupon.minimum, whether_receive: call.token && coupon.isReceived ? 1 : 0 },
    goods_list: coupon.goods.map(goodsRow(state)),
  }));
});

endpoint('coupon/user/receive', (state, { coupon_id }, call) => {
  signedIn(call);
  // Only sets a mark, so receiving the same coupon again changes nothing.
  find(coupons(state), coupon_id).isReceived = true;
});
