/*
 * Serves the shopper's account: balance, history, class hours, bank cards and, for merchants,
 * income still to come. Other modules report spending and refunds through enterSpending and
 * giveBack, which add entries to the same ledger that the account page sums and the log lists. The
 * balance itself is held in the state's user and changed apart from the ledger, so code that moves
 * money has to update both. Whether the user is a merchant decides which figures the account page
 * and the log show.
 */
import { giveToBalance, takeFromBalance } from '../balance';
import { sellers } from '../goodsDetail';
import { action, type Body, endpoint, find, own, page, refusal, sameId, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { day, now, timeText } from '../server/time';

interface Entry {
  sn: number;
  /** 3 granted, 0 received, 1 spent or withdrawn. */
  type: 0 | 1 | 3;
  title: string;
  money: number;
  discount: number;
  status: string;
  time: number;
}

/**
 * Generates entries from their index, so amounts and titles are the same in every session. With
 * type 3 and count 26, serial numbers run down from 883026 to 883001 and entries lie nine days
 * apart. Discounts occur only for type 1 and skip every third entry: index 0 has none, index 1 has
 * 2.5.
 */
const past = (type: Entry['type'], count: number, titles: string[]) =>
  Array.from({ length: count }, (_, index) => ({
    sn: 880_000 + type * 1000 + count - index,
    type,
    title: titles[index % titles.length]!,
    money: type === 1 ? 12.5 + ((index * 37) % 160) : 50 + ((index * 50) % 300),
    discount: type === 1 && index % 3 ? 1.5 + (index % 4) : 0,
    status: '',
    time: now() - day * (index + 1) * (type === 3 ? 9 : 2),
  }));

/** The history of the account, latest first. */
const ledger = own((): Entry[] => [
  ...past(3, 26, ['消费金发放', '节日福利']),
  ...past(0, 14, ['邀请奖励', '订单返还', '活动奖励']),
  ...past(1, 23, ['巷口牛腩面', '沸点火锅', '茉莉奶茶铺', '银河影院']),
]);

/**
 * Adds to the front, which keeps the latest entry first. The entry is spread last, so that a
 * status or discount it contains replaces the default.
 */
const enter = (state: MallState, entry: Pick<Entry, 'type' | 'title' | 'money'> & Partial<Entry>) =>
  void ledger(state).unshift({ sn: state.nextId(), discount: 0, status: '', time: now(), ...entry });

/**
 * Only writes history; the balance is not touched here.
 */
export const enterSpending = (state: MallState, title: string, money: number, discount = 0) =>
  enter(state, { type: 1, title, money, discount });

/** Refunds a bill or a voucher to the balance. */
export function giveBack(state: MallState, title: string, money: number) {
  giveToBalance(state, money, title);
  enter(state, { type: 0, title, money });
}

export const isMerchant = (state: MallState) => sellers(state).isSeller;

/**
 * Holds the group for users who aren't merchants. The merchant flag lives in sellers and takes
 * precedence in groupOf.
 */
const groups = own(() => ({ group: 0 }));

/** Returns the user's group: 0 member, 1 public servant, 2 merchant. */
export const groupOf = (state: MallState) => (isMerchant(state) ? 2 : groups(state).group);

/** Changes the user's balance and group: `{ money: 20, group: 2 }`. */
action('account', (state, { money, group }) => {
  // Compares with undefined, because 0 is a valid balance and a valid group.
  if (money !== undefined) state.user.money = money;
  if (group === undefined) return;
  groups(state).group = group;
  // Keeps the flag in step with the group. If it stayed set, groupOf would go on answering 2 after
  // a change to group 0 or 1.
  sellers(state).isSeller = group === 2;
});

/** The income that a merchant hasn't received yet. */
const pending = own((state) =>
  state.orders.slice(0, 13).map((order, index) => {
    const goods = order.lines.map(({ goodsId, number, price }) => ({
      ...{ goods_name: find(state.goods, goodsId).name, goods_thumb: state.picture(`goods/${goodsId}`) },
      ...{ goods_price: price.toFixed(2), goods_number: number },
    }));
    const total = order.lines.reduce((sum, { price, number }) => sum + price * number, 0);
    // Every third order, starting with the first, gets 5 off. With goods for 100 and shipping of
    // 8, such an order yields 103.
    const discount = index % 3 ? 0 : 5;
    return { order, goods, total, discount, amount: total - discount + order.shippingFee };
  }),
);

endpoint('home/user/index', (state, _, call) => {
  signedIn(call);
  const { user } = state;
  // Withdrawals are entered as type 1 as well, so they count as spent.
  const spent = ledger(state).reduce((sum, { type, money }) => sum + (type === 1 ? money : 0), 0);
  const toCome = pending(state).reduce((sum, { amount }) => sum + amount, 0);
  return {
    id: user.id,
    user_name: user.name,
    nick_name: user.nickName,
    user_picture: user.avatar,
    user_money: user.money.toFixed(2),
    frozen_money: '0.00',
    pay_points: user.points,
    rank_points: 860,
    group_type: groupOf(state),
    mobile_phone: user.mobile,
    sex: 2,
    birthday: '1995-04-12',
    qq: '',
    address_id: state.addresses[0]?.id ?? 0,
    consumption: (isMerchant(state) ? toCome : spent).toFixed(2),
    lass_hour: hours.reduce((sum, { change }) => sum + change, 0),
  };
});

/** Returns the rows of one page, for answers that contain more than the list. */
export const rows = <T>(list: T[], body: Body, write: (entry: T) => unknown) =>
  page(list, body, write).json.data;

endpoint('user/account/log', (state, body, call) => {
  signedIn(call);
  const entries = ledger(state).filter(({ type }) => sameId(type, body.type));
  // For a merchant, type 1 is narrowed to entries with a status. Withdrawals have one, while
  // generated entries and those from enterSpending have an empty one. The discount total still
  // covers the entries left out.
  const shown = body.type === 1 && isMerchant(state) ? entries.filter(({ status }) => status) : entries;
  return {
    discount_price: entries.reduce((sum, { discount }) => sum + discount, 0).toFixed(2),
    list: rows(shown, body, (entry) => ({
      log_sn: entry.sn,
      type: entry.title,
      money: entry.money.toFixed(2),
      discount_price: entry.discount.toFixed(2),
      status: entry.status,
      time: timeText(entry.time),
    })),
  };
});

/**
 * Every fourth entry spends 2 hours and the others earn 1. Of 47 entries, 36 earn and 11 spend, so
 * the account page shows 14.
 */
const hours = Array.from({ length: 47 }, (_, index) => ({
  change: index % 4 === 3 ? -2 : 1,
  reason: index % 4 === 3 ? '兑换课程' : ['消费满100元赠送', '邀请好友奖励', '每周签到'][index % 3],
  time: 1_797_000_000 - index * 3 * day,
}));

endpoint('user/lasshour', (_, body, call) => {
  signedIn(call);
  return page(hours, body, ({ change, reason, time }) => ({
    lass_hour: change > 0 ? `+${change}` : String(change),
    msg: reason,
    status_time: timeText(time),
  }));
});

endpoint('user/order/nosettlement', (state, body, call) => {
  signedIn(call);
  return page(pending(state), body, ({ order, goods, total, discount, amount }) => ({
    order_id: order.id,
    order_sn: order.sn,
    add_time: timeText(order.time),
    order_amount: amount.toFixed(2),
    discount_money: discount.toFixed(2),
    shipping_fee: order.shippingFee.toFixed(2),
    total: total.toFixed(2),
    goods,
  }));
});

/** The user's bank cards. */
export const cards = own((state) => [
  {
    card_id: 71,
    user_id: state.user.id,
    user_name: '林小满',
    user_card: '6222000011112222',
    bank_id: 3,
    user_mobile: state.user.mobile,
    create_time: '2026-03-18 10:20:30',
    brank_name: '江南银行',
    end_card_no: '2222',
  },
]);

endpoint('user/getcard', (state, _, call) => {
  signedIn(call);
  return cards(state);
});

endpoint('user/account/withdrawal', (state, { amount, card_id }, call) => {
  signedIn(call);
  // The pattern allows at most two decimals but also accepts an empty text and a lone dot. These
  // become 0 and NaN, and the negated comparison refuses both.
  if (!/^\d*(\.\d{0,2})?$/.test(amount) || !(Number(amount) > 0)) throw refusal('提现金额有误');
  if (Number(amount) > state.user.money) throw refusal('余额不足');
  if (!cards(state).some((card) => sameId(card.card_id, card_id))) throw refusal('请先绑定银行卡');
  const title = '提现到银行卡';
  // Runs after all three checks, so a refused withdrawal changes neither the balance nor the
  // ledger. The ledger gets the amount that takeFromBalance returns.
  const money = takeFromBalance(state, Number(amount), title);
  enter(state, { type: 1, title, money, status: '审核中' });
});
