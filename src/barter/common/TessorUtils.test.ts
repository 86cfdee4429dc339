import { expect, test } from 'vitest';
import { TessorUtils } from './TessorUtils';

test.each([
  ['12.5', '12', '5'],
  ['100', '100', '00'],
  ['5.', '5', ''],
  ['.5', '', '5'],
  ['', '', '00'],
])('"%s" is split into "%s" and "%s"', (amount, integerPart, decimalPart) => {
  expect(TessorUtils.calcTessor(amount)).toEqual({ integerPart, decimalPart });
});

test.each([
  ['1.10', 3, 3.3],
  ['37.5', 2, 75],
  ['4.35', 100, 435],
  ['?', 2, 0],
])('%s times %d is %s', (price, count, sum) => {
  expect(TessorUtils.times(price, count)).toBe(sum);
});
