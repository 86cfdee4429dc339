import { expect, test } from 'vitest';
import { DiscountCardOrderModel } from '@/locallife/models/DiscountCardOrderModel';
import { expiryOf, stateOf } from './voucherOrder';

const order = (...words: string[]) => {
  const [order_status, pay_status, shipping_status, is_comment, is_invalid] = words;
  return DiscountCardOrderModel.fromJson({
    order_status,
    pay_status,
    shipping_status,
    is_comment,
    is_invalid,
  });
};

test.each([
  [order('已确认', '已付款', '已收货', '已点评'), { text: '已完成', isUsed: true }],
  [order('已分单', '已付款', '已收货'), { text: '未点评', action: '去点评', isUsed: true }],
  [order('已确认', '已付款', '未发货', '未点评', '未失效'), { text: '未使用', action: '提货券' }],
  [order('已确认', '已付款', '未发货', '未点评', '已失效'), { text: '已失效' }],
  [order('已确认', '未付款', '已收货', '已点评', '未失效'), { text: '未付款', action: '去付款' }],
  [order('退款中', '已付款', '未发货', '未点评', '未失效'), { text: '退款中' }],
  [order(), { text: '' }],
])('%o is in the state %o', (order, state) => expect(stateOf(order)).toEqual(state));

test('the expiry date is shown in the phone’s time zone', () => {
  const invalid_time = new Date(2021, 2, 5, 9, 7).getTime() / 1000;
  expect(expiryOf(DiscountCardOrderModel.fromJson({ invalid_time }))).toBe('2021-3-5 09:07:00 到期');
  expect(expiryOf(DiscountCardOrderModel.fromJson({ invalid_time: 0 }))).toBe('');
});
