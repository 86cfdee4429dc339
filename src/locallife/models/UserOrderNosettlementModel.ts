import { id, int, keys, list, strictRecord, text } from '@/models/record';

/** An order whose income hasn't been credited to the merchant's balance yet. */
export class UserOrderNosettlementModel extends strictRecord({
  order_id: id,
  ...keys(text, 'order_sn add_time order_amount discount_money shipping_fee total'),
  goods: list(strictRecord({ ...keys(text, 'goods_name goods_thumb goods_price'), goods_number: int })),
}) {}
