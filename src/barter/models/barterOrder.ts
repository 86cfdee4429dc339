import { id, int, keys, text } from '@/models/record';

/**
 * What the list of orders and an order's own page know alike. One side has started the exchange and gives goods,
 * value units or both (`user_…`, `pay_status`); the other one, the seller, owns what is asked for (`merch_…`).
 * `seller` is 1 when the shopper is that one.
 */
export const barterOrder = {
  ...keys(id, 'order_id goods_id user_id seller_id user_goods_id user_address merch_address'),
  ...keys(int, 'seller pay_status merch_pay_status pay_type number user_goods_num'),
  ...keys(text, 'order_sn title price pay_money shield order_message time pay_time'),
  ...keys(text, 'merch_Logistics_no user_Logistics_no'),
};
