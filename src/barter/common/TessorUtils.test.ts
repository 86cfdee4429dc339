import { expect, test } from 'vitest';
import { TessorUtils } from './TessorUtils';

test.each([
  ['12.5', '12', '5'],
  ['100', '100', '00'],
  ['5.', '5', ''],
  ['.5', '', '5'],
  ['', '', '00'],
])('the parts of "%s"', (amount, integerPart, decimalPart) => {
  expect(TessorUtils.calcTessor(amount)).toEqual({ integerPart, decimalPart });
});
