/*
 * Keeps the user's stored value cards with their balance and history. Binding adds a card and
 * recharging adds money to one; both use up a card number through `spend`. Whether a card is
 * usable, used up or expired isn't stored but worked out from its money and expiry time at each
 * request.
 */
import { endpoint, find, own, page, refusal, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { dateText, now, timeText } from '../server/time';

interface ValueCard {
  id: number;
  sn: string;
  value: number;
  money: number;
  isRechargeable: boolean;
  expires: string;
  /**
   * The movements on the card, latest first, so new entries go to the front.
   */
  log: { type: string; order_sn: string; change_amount: number; formatted_record_time: string }[];
}

/** The user's cards. A new session has 13 that can be used, three that are used up and two that have expired. */
const cards = own((): ValueCard[] =>
  Array.from({ length: 18 }, (_, index) => {
    const value = [100, 200, 500][index % 3]!;
    // The first 13 cards have spent 0, 12.35, 24.70 or 37.05 in turn, the next three everything,
    // and the last two 40. Card 5, for example, has a value of 500 and 487.65 left. Unspent cards
    // get an empty history.
    const spent = index < 13 ? (index % 4) * 12.35 : index < 16 ? value : 40;
    return {
      id: 301 + index,
      sn: `6688 2026 ${4101 + index * 37}`,
      value,
      money: value - spent,
      isRechargeable: index % 3 === 0,
      expires: `${dateText(index < 16 ? 900 - index * 40 : -300)} 23:59:59`,
      log: spent ? sampleLog(spent) : [],
    };
  }),
);

/**
 * The refund of 20 cancels the older purchase of 20, so only the first entry counts and the
 * history agrees with `spent`.
 */
const sampleLog = (spent: number) => [
  {
    type: 'buy',
    order_sn: '2026041868299',
    change_amount: spent,
    formatted_record_time: '2026-04-18 19:42:10',
  },
  {
    type: 'refund',
    order_sn: '2026031268285',
    change_amount: 20,
    formatted_record_time: '2026-03-12 09:05:33',
  },
  { type: 'buy', order_sn: '2026031268285', change_amount: 20, formatted_record_time: '2026-03-12 08:51:02' },
];

/**
 * Compares the times as text. This works only while both have the same form, with the year first
 * and zeros in front of short numbers.
 */
const hasExpired = ({ expires }: ValueCard) => expires < timeText(now());
const isUsable = (card: ValueCard) => card.money > 0 && !hasExpired(card);

const row = (card: ValueCard) => ({
  ...{ value_card_id: card.id, value_card_sn: card.sn, name: '商城储值卡', value: card.value },
  ...{ card_money: card.money, formatted_card_money: `￥${card.money.toFixed(2)}` },
  ...{ allow_recharge: card.isRechargeable ? 1 : 0, formatted_expired_time: card.expires },
  ...{ avaliable_store: 'all', label_avaliable_store: '全场通用', avaliable_goods: 'all' },
  label_avaliable_goods: '特价商品除外',
  status: hasExpired(card) ? 'expired' : isUsable(card) ? 'usable' : 'used_up',
});

endpoint('user/valuecard', (state, body, call) => {
  signedIn(call);
  // Any type other than `usable` gets the remaining cards, both used up and expired.
  const isAsked = (card: ValueCard) => isUsable(card) === (body.type === 'usable');
  return page(cards(state).filter(isAsked), body, row);
});

/** Used card numbers. Any number stands for a card worth 100 yuan with the password 123456, and can be used once. */
const spentNumbers = own(() => new Set<string>());

/**
 * Uses up a card number. The password is checked first, so a wrong one doesn't waste the number.
 * Binding and recharging share the set: a number that was bound can't pay for a recharge later.
 */
function spend(state: MallState, number: string, password: string) {
  if (password !== '123456') throw refusal('卡号或密码错误');
  if (spentNumbers(state).has(number)) throw refusal('该卡已被使用');
  spentNumbers(state).add(number);
}

endpoint('user/valuecard/bind', (state, { value_card_sn, value_card_password }, call) => {
  signedIn(call);
  spend(state, value_card_sn, value_card_password);
  const card = {
    ...{ id: state.nextId(), sn: value_card_sn, value: 100, money: 100, isRechargeable: true },
    ...{ expires: '2029-12-31 23:59:59', log: [] },
  };
  cards(state).unshift(card);
  return row(card);
});

endpoint('user/valuecard/recharge', (state, { value_card_id, pay_card_number, pay_card_password }, call) => {
  signedIn(call);
  const card = find(cards(state), value_card_id);
  // Comes after the lookup of the card, so an error there leaves the number unused.
  spend(state, pay_card_number, pay_card_password);
  // The money can rise above the card's `value`, which stays as it was.
  card.money += 100;
  const entry = { type: 'recharge', order_sn: '', change_amount: 100 };
  card.log.unshift({ ...entry, formatted_record_time: timeText(now()) });
});

endpoint('user/valuecard/account/log', (state, body, call) => {
  signedIn(call);
  const { id, sn, log } = find(cards(state), body.value_card_id);
  return page(log, body, (entry) => ({ value_card_id: id, value_card_sn: sn, order_id: 0, ...entry }));
});
