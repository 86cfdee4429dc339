/*
 * Manages the user's money: recharges, withdrawals, points and the proof of identity that belongs
 * to them. Recharges and withdrawals are entries of one list, made by `apply`, but move money at
 * different times. A recharge reaches the balance when its payment is made, while a withdrawal
 * leaves it at once. The identity has one record and a status per session, which the form, its
 * query and `verification` share.
 */
import { giveToBalance, takeFromBalance } from '../balance';
import { yuan } from '../goods';
import { action, Envelope, endpoint, find, own, page, refusal, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { day, now, timeText } from '../server/time';
import { awaitPayment } from '../wechat';

/**
 * Accepts positive amounts with two decimals at most, as text or number. "12.5" and "12." pass,
 * while "1.234", "-5", "1e3" and "0.00" don't.
 */
const isAmount = (text: unknown) => /^\d+(\.\d{0,2})?$/.test(String(text)) && Number(text) > 0;

const methods = [
  { id: 1, pay_code: 'pay_balance', pay_name: '余额支付', is_online: 1, is_cod: 0 },
  { id: 4, pay_code: 'pay_wxpay', pay_name: '微信支付', is_online: 1, is_cod: 0 },
  { id: 3, pay_code: 'pay_alipay', pay_name: '支付宝', is_online: 1, is_cod: 0 },
  { id: 7, pay_code: 'pay_cod', pay_name: '货到付款', is_online: 0, is_cod: 1 },
];

// The client expects the id as `pay_id`, so `id` is taken out of each method and added under that
// name.
endpoint('shop/payment', () => ({
  payment: methods.map(({ id, ...method }) => ({
    ...{ ...method, pay_id: id, pay_fee: '0', formated_pay_fee: yuan(0) },
  })),
}));

interface Application {
  id: number;
  /**
   * `deposit` is a recharge and `raply` a withdrawal. The same words are the types in the
   * requests.
   */
  type: 'deposit' | 'raply';
  /**
   * Text with two decimals, such as "100.00". It has to be turned into a number before
   * calculating.
   */
  amount: string;
  /** The payment method of a recharge. */
  method?: (typeof methods)[number];
  /**
   * Whether the request is completed. In a new session only the three latest aren't.
   */
  isPaid: boolean;
  time: number;
}

/** The requested recharges and withdrawals, latest first. */
const applications = own((): Application[] =>
  Array.from({ length: 46 }, (_, index) => ({
    id: 6100 - index,
    type: index % 2 ? 'raply' : 'deposit',
    amount: (100 + ((index * 70) % 900)).toFixed(2),
    method: index % 2 ? undefined : methods[1],
    isPaid: index > 2,
    time: now() - 3600 - index * 9 * day,
  })),
);

/**
 * Puts a new, unpaid entry at the front and returns that same object, so that a caller can mark it
 * as paid later.
 */
function apply(state: MallState, entry: Pick<Application, 'type' | 'amount' | 'method'>) {
  const application = { id: state.nextId(), isPaid: false, time: now(), ...entry };
  applications(state).unshift(application);
  return application;
}

endpoint('user/account/record', (state, body, call) => {
  signedIn(call);
  const rows = applications(state).filter(({ type }) => type === body.type);
  return page(rows, body, ({ id, type, amount, method, isPaid, time }) => ({
    ...{ account_id: id, user_id: state.user.id, admin_user: '', user_note: '' },
    ...{ amount, format_amount: yuan(Number(amount)), add_time: timeText(time) },
    ...{ type, type_lable: type === 'deposit' ? '账户充值' : '账户提现' },
    ...{ payment_id: method?.id ?? 0, payment_name: method?.pay_name ?? '' },
    ...{ is_paid: isPaid ? '1' : '0', pay_status: isPaid ? '已完成' : '待审核' },
  }));
});

endpoint('user/account/deposit', (state, { amount, payment_id }, call) => {
  signedIn(call);
  if (!isAmount(amount)) throw refusal('充值金额有误');
  const method = find(methods, payment_id);
  const application = apply(state, { type: 'deposit', amount: Number(amount).toFixed(2), method });
  const { id } = application;
  // The balance doesn't change until this callback runs. It marks the entry that is already in the
  // list, so the record turns from '待审核' to '已完成'.
  awaitPayment(state, () => {
    application.isPaid = true;
    giveToBalance(state, Number(amount), `账户充值 ${id}`);
  });
  return { payment: { payment_id: method.id, account_id: id } };
});

endpoint('user/account/raply', (state, { amount }, call) => {
  signedIn(call);
  // The least withdrawal is 100 yuan: "99.99" is refused, "100" passes.
  if (!isAmount(amount) || Number(amount) < 100) throw refusal('提现金额有误');
  if (Number(amount) > state.user.money) throw refusal('余额不足');
  const { id } = apply(state, { type: 'raply', amount: Number(amount).toFixed(2) });
  // Taking the money at once keeps it from being spent or withdrawn again while the request is
  // open. The entry itself stays unpaid.
  takeFromBalance(state, Number(amount), `账户提现 ${id}`);
  return '提现申请已提交';
});

/**
 * Every fourth entry is a decrease. Index 3 gives a decrease of 110, from 5 + 105 % 120, and index
 * 4 an increase of 25. The list is made once for all sessions, so it must only be read.
 */
const points = Array.from({ length: 25 }, (_, index) => ({
  change_log: index % 4 === 3 ? '积分抵扣订单金额' : ['购物赠送积分', '每日签到', '评价商品'][index % 3],
  last_opreate_time: timeText(1_797_000_000 - index * 2 * day),
  change_integral: 5 + ((index * 35) % 120),
  change_type: index % 4 === 3 ? 'decrease' : 'increase',
}));

endpoint('user/account/integral/record', (_, body, call) => {
  signedIn(call);
  return page(points, body);
});

/** The user's proof of identity. Status 0: none yet, 2: under review, 3: verified. */
const identity = own(() => ({
  status: 3,
  record: {
    real_id: 61,
    real_name: '林小满',
    identity_number: '110105199412310021',
    bank_name: '江南银行',
    bank_card: '6222000011112222',
  },
}));

/** Returns the part of the identity that is in the user's record. */
export function verification(state: MallState) {
  const { status, record } = identity(state);
  // Leaves out the identity number, so the user's record never contains it.
  const { identity_number: _, ...told } = record;
  return { real_name_verified: status, real_name_verifyInfo: status ? told : null };
}

action('identity', (state, { status }) => {
  // Changes the status only. The record stays, so it shows again when the status goes from 0 back
  // to another value.
  identity(state).status = status;
});

/** Takes the form with the photos. A request without photos returns the state of the last form. */
endpoint('user/account/realname/verify', (state, body, call) => {
  const { identity_pic_front: front, identity_pic_back: back, ...texts } = body;
  // Without either photo, the request is a query. With just one it counts as a form and is refused
  // below as incomplete.
  if (!front && !back) {
    signedIn(call);
    const { status, record } = identity(state);
    return { ...record, user_id: state.user.id, verify_status: status, mobile: state.user.mobile };
  }
  // The form has its token as a field, so it's tested here, while the query uses `signedIn`.
  const isWhole = texts.token && front instanceof File && back instanceof File;
  if (!isWhole || !/^\d{17}[\dXx]$/.test(texts.identity_number))
    return new Envelope({ status: { succeed: 0, err_code: 'invalid', err_desc: '身份证号码有误' } });
  const { real_name, identity_number, bank_name, bank_card } = texts;
  // Names each field so that the token and other fields of the form aren't stored.
  const record = { real_id: 61, real_name, identity_number, bank_name, bank_card };
  // A new form replaces the old record and sets the status back to under review, even if the user
  // was verified before.
  Object.assign(identity(state), { status: 2, record });
  return new Envelope({ data: { ...record, verify_status: 2 }, status: { succeed: 1 } });
});
