import { yuan } from './goods';
import { type Body, endpoint, own, page, signedIn } from './server/endpoint';
import type { MallState } from './server/MallState';
import { day, now, timeText } from './server/time';

export const cents = (amount: number) => Math.round(amount * 100) / 100;

/** All changes to the balance, latest first. A new session has one every eight days. */
const movements = own(() =>
  Array.from({ length: 52 }, (_, index) => {
    const isIncome = index % 3 === 1;
    const log = isIncome ? ['订单返还', '账户充值'] : ['购买商品', '店铺买单', '账户提现'];
    const amount = isIncome ? 20 + ((index * 15) % 200) : 12.5 + ((index * 33) % 300);
    return {
      log: `${log[index % log.length]} ${2_026_000 - index * 13}`,
      time: timeText(now() - 7200 - index * 8 * day),
      change: isIncome ? amount : -amount,
    };
  }),
);

function move(state: MallState, change: number, log: string) {
  state.user.money = cents(state.user.money + change);
  if (change) movements(state).unshift({ log, time: timeText(now()), change });
}

/** Takes an amount from the balance, or the whole balance if it is lower. Returns the amount taken. */
export function takeFromBalance(state: MallState, amount: number, log: string) {
  const taken = cents(Math.min(amount, state.user.money));
  move(state, -taken, log);
  return taken;
}

export const giveToBalance = (state: MallState, amount: number, log: string) => move(state, amount, log);

function movementsBetween(state: MallState, { start_date = '', end_date = '9999' }: Body) {
  return movements(state).filter(({ time }) => time >= start_date && time.slice(0, 10) <= end_date);
}

endpoint('user/account/tradeRecord', (state, body, call) => {
  signedIn(call);
  return page(movementsBetween(state, body), body, ({ log, time, change }) => ({
    ...{ trade_log: log, month: time.slice(0, 7), last_opreate_time: time },
    ...{ trade_change_amount: Math.abs(change), formated_trade_change_amount: yuan(Math.abs(change)) },
    trade_change_type: change > 0 ? 'increase' : 'decrease',
  }));
});

/** The total income and spending in each month, or between two dates. */
endpoint('user/account/tradeRecordTotal', (state, body, call) => {
  signedIn(call);
  const counted = movementsBetween(state, body);
  const months = body.start_date ? [''] : [...new Set(counted.map(({ time }) => time.slice(0, 7)))];
  return page(months, body, (month) => {
    const sum = (way: 1 | -1) =>
      counted
        .filter(({ time, change }) => time.startsWith(month) && change * way > 0)
        .reduce((total, { change }) => total + change * way, 0);
    return {
      ...{ month, total_income: sum(1), formatted_total_income: yuan(sum(1)) },
      ...{ total_expenditure: sum(-1), formatted_total_expenditure: yuan(sum(-1)) },
    };
  });
});
