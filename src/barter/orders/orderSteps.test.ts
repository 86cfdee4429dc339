import { expect, test } from 'vitest';
import { canAnswer, canConfirmReceipt, canShip } from './orderSteps';

const [seller, starter] = [1, 0];

test.each([
  ['a new exchange waits for the seller', seller, 0, 0, ['answer']],
  ['the starter of a new exchange has to wait', starter, 0, 0, []],
  ['the seller can send the goods after agreeing', seller, 1, 1, ['ship']],
  ['the starter can send the goods once the seller has agreed', starter, 1, 1, ['ship']],
  ['the starter can confirm receipt before sending anything', starter, 2, 1, ['ship', 'confirm']],
  ['the seller has to wait after sending the goods', seller, 2, 1, []],
  ['the seller can confirm receipt after the starter has done so', seller, 4, 2, ['confirm']],
  ['a refused exchange has no further steps', seller, -1, -1, []],
])('%s', (_, side, merch_pay_status, pay_status, steps) => {
  const order = { order_id: 1, seller: side, merch_pay_status, pay_status, user_goods: {} };
  const open = (one: typeof order | Omit<typeof order, 'user_goods'>) => [
    ...(canAnswer(one) ? ['answer'] : []),
    ...(canShip(one) ? ['ship'] : []),
    ...(canConfirmReceipt(one) ? ['confirm'] : []),
  ];
  expect(open(order)).toEqual(steps);
  // There is no parcel if the shopper gives only value units.
  const { user_goods, ...unitsAlone } = order;
  expect(open(unitsAlone)).toEqual(steps.filter((step) => step !== 'ship'));
});
