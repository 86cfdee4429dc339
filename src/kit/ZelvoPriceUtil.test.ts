import { expect, test } from 'vitest';
import { ZelvoPriceUtil } from './ZelvoPriceUtil';

test.each([
  [0, 25, '¥25.00'],
  [8, 0, '¥8.00'],
  [0, 0, '免费'],
  [0, -3, '免费'],
])('the product price %d and the option price %d are shown as %s', (shopPrice, specPrice, shown) => {
  expect(ZelvoPriceUtil.getGoodsPrice(shopPrice, specPrice)).toBe(shown);
});

test('a price is formatted with the given decimals and units', () => {
  expect(ZelvoPriceUtil.getPriceWithDouble(0.125)).toBe('0.13');
  expect(ZelvoPriceUtil.getPriceWithDouble(8, { fixed: 0, unitEnd: '元' })).toBe('8元');
});

test.each([
  ['¥12.50', ['¥', '12', '50']],
  ['￥8.80', ['¥', '8', '80']],
  ['¥12', ['¥', '12']],
  ['12.50', ['', '12', '50']],
  ['$1,012.50', ['$', '1,012', '50']],
  ['X3', ['X3']],
  ['5', ['5']],
  ['', ['']],
])('the price %s is split into its parts', (price, parts) => {
  expect(ZelvoPriceUtil.getFormattedPriceSplit(price)).toEqual(parts);
});

test.each([
  ['¥79.00', '¥99.00', '¥79.00'],
  ['', '¥99.00', '¥99.00'],
  ['', '', '¥0.00'],
])('the promotion price "%s" and the price "%s" are shown as %s', (promote_price, shop_price, shown) => {
  expect(ZelvoPriceUtil.getFormattedPriceWithGoods({ promote_price, shop_price })).toBe(shown);
});
