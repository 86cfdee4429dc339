import { expect, test } from 'vitest';
import { canAnswer, canConfirmReceipt, canShip } from './orderSteps';

const [seller, starter] = [1, 0];

test.each([
  ['a new exchange waits for the seller', seller, 0, 0, ['answer']],
  ['its starter waits too', starter, 0, 0, []],
  ['both send their goods once the seller has agreed', seller, 1, 1, ['ship']],
  ['whoever is first', starter, 1, 1, ['ship']],
  ['the starter may receive before he sends', starter, 2, 1, ['ship', 'confirm']],
  ['the seller has sent, and nothing has come', seller, 2, 1, []],
  ['the seller confirms also when the starter has done so', seller, 4, 2, ['confirm']],
  ['a refused exchange has ended', seller, -1, -1, []],
])('%s', (_, side, merch_pay_status, pay_status, steps) => {
  const order = { order_id: 1, seller: side, merch_pay_status, pay_status, user_goods: {} };
  const open = (one: typeof order | Omit<typeof order, 'user_goods'>) => [
    ...(canAnswer(one) ? ['answer'] : []),
    ...(canShip(one) ? ['ship'] : []),
    ...(canConfirmReceipt(one) ? ['confirm'] : []),
  ];
  expect(open(order)).toEqual(steps);
  // Value units aren't sent.
  const { user_goods, ...unitsAlone } = order;
  expect(open(unitsAlone)).toEqual(steps.filter((step) => step !== 'ship'));
});
