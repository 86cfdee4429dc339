import { expect, test } from 'vitest';
import { discountOf } from './ZelvoGoodsInformationView';

test.each([
  ['79.00', '99.00', '7.9折'],
  ['5', '10', '5.0折'],
  ['1.15', '2.30', '5.0折'],
  ['57', '100', '5.7折'],
  ['99', '99', undefined],
  ['0', '0', undefined],
  ['0', '10', undefined],
  ['议价', '10', undefined],
  [undefined, undefined, undefined],
])('%s instead of %s: %s', (goods_price, market_price, discount) => {
  expect(discountOf({ goods_price, market_price })).toBe(discount);
});
