import { expect, test } from 'vitest';
import { DiscountCardOrderModel } from './DiscountCardOrderModel';

test('the JSON of a voucher order does not contain its read-only keys', () => {
  const order = DiscountCardOrderModel.fromJson({
    sec_id: 12,
    is_invalid: '未失效',
    invalid_time: 5,
    goods: [],
  });
  expect(order.sec_id).toBe('12');
  expect(order.toJson()).toMatchObject({ order_id: null, goods: [] });
  for (const key of ['sec_id', 'is_invalid', 'invalid_time']) expect(order.toJson()).not.toHaveProperty(key);
  expect(new DiscountCardOrderModel().toJson()).not.toHaveProperty('goods');
});
