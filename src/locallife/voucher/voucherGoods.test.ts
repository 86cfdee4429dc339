import { expect, test } from 'vitest';
import { VoucherGoods } from '../models/GoodsFictitiousDetailModel';
import { goodsLabels, priceToPay } from './voucherGoods';

const now = Math.floor(Date.now() / 1000);
const sale = (start: number) => ({ id: 1, start_time: String(start), sec_price: '59.00' });
const all = { is_hot: 1, is_new: 1, is_best: 1 };

test.each([
  [{ goods_price: '85.00', market_price: '100.00' }, ['8.5折']],
  [{ goods_price: '80.40', market_price: '100.00' }, ['8折']],
  [{ goods_price: '99.60', market_price: '100.00', goods_label: [null] }, []],
  [{ goods_price: '12.00', market_price: '0.00', ...all }, ['热销', '新品', '精品']],
  [{ goods_price: '80.00', market_price: '100.00', ...all }, ['8折', '热销', '新品']],
  [{ goods_price: '80.00', market_price: '100.00', seckill: sale(now - 9) }, []],
  [{ goods_price: '80.00', market_price: '100.00', seckill: sale(now + 99) }, ['8折']],
])('the labels of %o are %o', (goods, labels) =>
  expect(goodsLabels(VoucherGoods.fromJson(goods))).toEqual(labels),
);

test('the flash-sale price applies even before the sale begins', () => {
  const goods = { goods_price: '80.00', seckill: sale(now + 99) };
  expect(priceToPay(VoucherGoods.fromJson(goods))).toBe('59.00');
  expect(priceToPay(VoucherGoods.fromJson({ goods_price: '80.00' }))).toBe('80.00');
});
