import { expect, test } from 'vitest';
import { discount } from './goodsTags';

test.each([
  ['85', '100', '8.5'],
  ['66.66', '100', '6.6'],
  ['50', '100', '5.0'],
  ['29', '100', '2.9'],
  ['0.57', '1', '5.7'],
  ['1.15', '2.30', '5.0'],
  ['99.99', '100', '9.9'],
  ['0', '10', '0.0'],
  ['100', '100', undefined],
  ['12', '0', undefined],
  ['0', '0', undefined],
  ['', '10', undefined],
  ['free', '10', undefined],
  [undefined, undefined, undefined],
])('the discount for a price of %s instead of %s is %s', (price, usual, tenths) =>
  expect(discount(price, usual)).toBe(tenths),
);
