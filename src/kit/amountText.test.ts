import { expect, test } from 'vitest';
import { amountText } from './amountText';

test.each([
  [0.1 + 0.2, '0.3'],
  [0, '0.0'],
  [1250, '1250.0'],
  [38.55, '38.55'],
])('the amount %d is shown as %s', (amount, text) => expect(amountText(amount)).toBe(text));
