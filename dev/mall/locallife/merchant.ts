/*
 * Serves the pages of a merchant: the store's code, received payments, redeemed vouchers and a
 * report over a period. Each endpoint passes merchantOnly before it reads or changes anything.
 * Payments grow through recordPayment, which other modules call, and redemptions grow when a paid
 * voucher order is written off here. Both lists are kept latest first, and the pages show them in
 * that order.
 */
import { type Call, endpoint, own, page, refusal, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { now } from '../server/time';
import { isMerchant, rows } from './account';
import { logo } from './pictures';
import { storeKey } from './till';
import { type Store, stores } from './town';
import { codeOf, orders, total } from './vouchers';

/** Returns the store of a user who is a merchant. */
const ownStore = (state: MallState) => stores(state)[0]!;

/**
 * Signing in is checked first, so that a visitor who isn't signed in isn't told about merchant
 * status.
 */
function merchantOnly(state: MallState, call: Call) {
  signedIn(call);
  if (!isMerchant(state)) throw refusal('您还不是商家');
}

interface Customer {
  name: string;
  picture: string;
  amount: number;
}

interface Payment extends Customer {
  time: number;
}

const names = ['阿哲', '云边', '木子李', '秋水', '南风知我意', '大橙子', '一只柚子'];

/**
 * Depends only on the index: 0 gives 18.50, and 5 gives 23.50, because 215 wraps around at 210.
 */
const customer = (state: MallState, index: number) => ({
  name: names[index % names.length]!,
  picture: state.picture(`avatar/${index % 9}`),
  amount: 18.5 + ((index * 43) % 210),
});

/** The payments received by the store, latest first. A new session has 14 from today, and two from each earlier day. */
const payments = own((state): Payment[] => {
  // Midnight in local time, in seconds like the other times here.
  const midnight = new Date().setHours(0, 0, 0, 0) / 1000;
  // The first 14 payments are spread evenly between now and midnight. From index 14 on they are
  // twelve hours apart, at 13:00 and 01:00 of each earlier day.
  return Array.from({ length: 60 }, (_, index) => ({
    ...customer(state, index),
    time: Math.round(
      index < 14 ? now() - ((now() - midnight) * index) / 14 : midnight - (index - 13) * 43_200 + 3600,
    ),
  }));
});

const redeemed = own((state): Customer[] =>
  Array.from({ length: 17 }, (_, index) => customer(state, index + 3)),
);

/** Records a payment, if it was made at the merchant's own store. */
export function recordPayment(state: MallState, store: Store, name: string, picture: string, amount: number) {
  // Compares the store objects themselves, so a copy with the same id would not count. Payments at
  // other stores are ignored.
  if (store === ownStore(state)) payments(state).unshift({ name, picture, amount, time: now() });
}

endpoint('store/writeoff/qrcode', (state, _, call) => {
  merchantOnly(state, call);
  const store = ownStore(state);
  return {
    code: 0,
    msg: '',
    data: {
      img_url: state.picture(`code/${storeKey(store)}`),
      ru_id: store.id,
      seller_log: logo(state, store),
      seller_name: store.name,
    },
  };
});

const voice = own(() => ({ isOn: true }));

endpoint('seller/upvoice', (state, { type }, call) => {
  merchantOnly(state, call);
  // Only "up" flips the setting; any other type just reads it.
  if (type === 'up') voice(state).isOn = !voice(state).isOn;
  return { code: 0, msg: '', status: voice(state).isOn ? 1 : 0 };
});

/**
 * An empty list gives "0.00".
 */
const sum = (list: Customer[]) => list.reduce((sum, { amount }) => sum + amount, 0).toFixed(2);

endpoint('seller/pay/log', (state, body, call) => {
  merchantOnly(state, call);
  const all = payments(state);
  return {
    money: sum(all),
    order_num: String(all.length),
    list: rows(all, body, ({ name, picture, amount }) => ({
      nick_name: name,
      price: amount.toFixed(2),
      user_picture: picture,
    })),
  };
});

endpoint('business/writeoff/log', (state, body, call) => {
  merchantOnly(state, call);
  return page(redeemed(state), body, ({ name, picture, amount }) => ({
    money_paid: amount.toFixed(2),
    nick_name: name,
    user_name: name,
    user_picture: picture,
  }));
});

endpoint('business/order/writeoff', (state, { strkey }, call) => {
  merchantOnly(state, call);
  const order = orders(state).find((one) => codeOf(one) === strkey);
  // An unpaid order gets the same answer as an unknown code.
  if (!order || order.status === 'unpaid') throw refusal('无效的核销码');
  if (order.status === 'used') throw refusal('该券已使用');
  if (order.status !== 'paid') throw refusal('该券已失效');
  // Set before the answer goes out, so the same code is refused as used the next time.
  order.status = 'used';
  redeemed(state).unshift({ name: state.user.nickName, picture: state.user.avatar, amount: total(order) });
});

/** Reads a time such as "2026-1-5 00:00:00". The phone sends its local time, and this mall is in the same time zone. */
function seconds(text: string) {
  // Picks out the groups of digits, because month and day may lack a leading zero. Date counts
  // months from 0, hence the 1 subtracted below.
  const [year, month, date, hours, minutes, seconds] = text.match(/\d+/g)!.map(Number);
  return new Date(year!, month! - 1, date, hours, minutes, seconds).getTime() / 1000;
}

function localText(time: number) {
  // toISOString prints UTC, so the time is first shifted by the local offset. At UTC+8 the offset
  // is -480 minutes, which adds 28,800 seconds.
  const date = new Date((time - new Date(time * 1000).getTimezoneOffset() * 60) * 1000);
  return date.toISOString().slice(0, 19).replace('T', ' ');
}

endpoint('seller/order/fictitious', (state, body, call) => {
  merchantOnly(state, call);
  const [start, end] = [seconds(body.start_time), seconds(body.end_time)];
  // Both ends of the period are included. The total covers everything found, not just the page
  // shown.
  const found = payments(state).filter(({ time }) => time >= start && time <= end);
  return {
    price: sum(found),
    list: rows(found, body, ({ time, amount }) => ({
      order_sn: `P${time}`,
      pay_time: localText(time),
      order_amount: amount.toFixed(2),
    })),
  };
});
