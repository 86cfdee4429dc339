import { expect, test } from 'vitest';
import { canAnswer, canConfirmReceipt, canShip } from './orderSteps';

const [seller, starter] = [1, 0];

test.each([
  ['the seller can accept or refuse a new exchange', seller, 0, 0, ['answer']],
  ['the buyer has to wait until the seller has accepted', starter, 0, 0, []],
  ['the seller can send the goods after accepting', seller, 1, 1, ['ship']],
  ['the buyer can send their goods once the seller has accepted', starter, 1, 1, ['ship']],
  ['the buyer can confirm receipt before sending their own goods', starter, 2, 1, ['ship', 'confirm']],
  ['the seller has to wait after sending the goods', seller, 2, 1, []],
  ['the seller can confirm receipt after the buyer has done so', seller, 4, 2, ['confirm']],
  ['a refused exchange has no further steps', seller, -1, -1, []],
])('%s', (_, side, merch_pay_status, pay_status, steps) => {
  const order = { order_id: 1, seller: side, merch_pay_status, pay_status, user_goods: {} };
  const open = (one: typeof order | Omit<typeof order, 'user_goods'>) => [
    ...(canAnswer(one) ? ['answer'] : []),
    ...(canShip(one) ? ['ship'] : []),
    ...(canConfirmReceipt(one) ? ['confirm'] : []),
  ];
  expect(open(order)).toEqual(steps);
  // If the buyer pays with value units alone, the module offers no step for sending goods, not even to the seller.
  const { user_goods, ...unitsAlone } = order;
  expect(open(unitsAlone)).toEqual(steps.filter((step) => step !== 'ship'));
});
