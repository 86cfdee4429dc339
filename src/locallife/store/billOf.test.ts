import { expect, test } from 'vitest';
import { billOf } from './billOf';

test.each([
  [5000, { is_discount: 1, discount_price: 90 }, { due: 4500, saved: 500, discount: '9' }],
  [1999, { is_discount: 1, discount_price: 85 }, { due: 1699, saved: 300, discount: '8.5' }],
  [5000, { is_discount: 1 }, { due: 5000, saved: 0, discount: '10' }],
  [5000, { is_discount: 1, discount_price: 110 }, { due: 5000, saved: 0, discount: '11' }],
  [5000, { is_discount: 0, discount_price: 90 }, { due: 5000, saved: 0 }],
])('the discount on a bill of %i cents is right for %o', (amount, seller, bill) =>
  expect(billOf(amount, seller)).toEqual(bill),
);
