/*
 * Lets a shopper pay a bill at a store's till, first from the balance and then with WeChat.
 * `user/store/pay` takes what the balance has and settles the bill at once if that is enough;
 * otherwise it answers with a `pay_id`, with which `user/account/pay` starts a WeChat payment that
 * settles the bill when it succeeds. The session's `bills` connect the two requests.
 */
import { cents, giveToBalance, takeFromBalance } from '../balance';
import { action, Envelope, endpoint, find, own, refusal, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { wechatPayment } from '../wechat';
import { enterSpending, isMerchant } from './account';
import { recordPayment } from './merchant';
import { logo } from './pictures';
import { type Store, stores } from './town';

/** Returns the text in a store's payment code. */
export const storeKey = ({ id }: Store) => `store-${id}`;

/**
 * Compares whole codes, so `store-5001` finds its store but a bare `5001` is refused.
 */
function storeBehind(state: MallState, key: unknown) {
  const store = stores(state).find((one) => storeKey(one) === key);
  if (!store) throw refusal('无效的收款码');
  return store;
}

endpoint('user/store/code', (state, { strkey }, call) => {
  signedIn(call);
  const store = storeBehind(state, strkey);
  return {
    code: 0,
    msg: '',
    data: {
      seller: {
        logo: logo(state, store),
        shop_name: store.name,
        is_discount: store.share < 100 ? 1 : 0,
        discount_price: store.share,
      },
      user: { user_money: state.user.money.toFixed(2) },
    },
  };
});

/** Changes the share of a bill (%) that the customers of a store pay. */
action('store/share', (state, { id, share }) => {
  // Changes the session's own store, so later bills use the new share. Existing bills keep their
  // amounts, which were computed when they were created.
  find(stores(state), id).share = share;
});

/**
 * `due` is what the customer pays after the discount and `saved` is the rest of the price. `paid`
 * can be less than `due` until WeChat covers the difference.
 */
interface Bill {
  id: number;
  store: Store;
  due: number;
  saved: number;
  /** The amount already paid from the balance. */
  paid: number;
  isSettled: boolean;
}

const bills = own((): Bill[] => []);

function settle(state: MallState, bill: Bill) {
  // A bill can be reported as paid more than once. This check, with the flag set before anything
  // is recorded, keeps the spending and the store's income from being entered twice.
  if (bill.isSettled) return;
  bill.isSettled = true;
  enterSpending(state, bill.store.name, bill.due, bill.saved);
  recordPayment(state, bill.store, state.user.nickName, state.user.avatar, bill.due);
}

/** Refunds what was paid from the balance for bills that were never fully paid. */
function forgetUnsettled(state: MallState) {
  for (const { paid } of bills(state).filter(({ isSettled }) => !isSettled))
    giveToBalance(state, paid, '店铺买单退回');
  // Replaces the contents in place, because `bills` hands out the session's array. The filter runs
  // before the splice removes anything.
  bills(state).splice(0, Infinity, ...bills(state).filter(({ isSettled }) => isSettled));
}

endpoint('user/store/pay', (state, { strkey, price, password }, call) => {
  signedIn(call);
  if (isMerchant(state)) throw refusal('当前账号为商家用户，无法购买');
  const store = storeBehind(state, strkey);
  // Accepts digits with at most two decimals. `0.00` has the right form, so zero needs its own
  // check.
  if (!/^\d+(\.\d{1,2})?$/.test(price) || Number(price) === 0) throw refusal('请输入合计消费金额');
  // With an empty balance nothing can be taken from it, so no password is asked for.
  if (state.user.money > 0 && password !== state.user.payPassword) throw refusal('支付密码错误');
  // A price of 50.00 at a share of 90 gives 45 due and 5 saved.
  const due = cents((Number(price) * store.share) / 100);
  const bill: Bill = {
    id: state.nextId(),
    store,
    due,
    saved: cents(Number(price) - due),
    paid: takeFromBalance(state, due, `店铺买单 ${store.name}`),
    isSettled: false,
  };
  // The order matters. The new bill has already taken its part of the balance, so money returned
  // from an older bill isn't used for it. The new bill isn't in the list yet, or it would be
  // refunded and dropped as unsettled too.
  forgetUnsettled(state);
  bills(state).push(bill);
  // Code 2 tells the client to pay the rest, using the bill's id.
  if (bill.paid < due) return new Envelope({ code: 2, data: { code: 2, msg: '余额不足', pay_id: bill.id } });
  settle(state, bill);
  return { code: 0, msg: '支付成功' };
});

endpoint('user/account/pay', (state, { pay_id }, call) => {
  signedIn(call);
  const bill = find(bills(state), pay_id);
  if (bill.isSettled) throw refusal('该账单已支付');
  // The callback keeps this bill, so it settles the right one even if others are added before the
  // payment arrives.
  const wxpay = wechatPayment(state, `B${bill.id}`, () => settle(state, bill));
  return { code: 0, msg: '', data: { wxpay } };
});
