import { id, int, keys, text } from '@/models/record';

/**
 * The keys that the list of exchanges and an exchange's own page share. One side has started the exchange and gives
 * goods, value units or both (`user_…`, `pay_status`). The other side, the seller, owns the goods that the first one
 * wants (`merch_…`). `seller` is 1 if the shopper is the seller.
 */
export const barterOrder = {
  ...keys(id, 'order_id goods_id user_id seller_id user_goods_id user_address merch_address'),
  ...keys(int, 'seller pay_status merch_pay_status pay_type number user_goods_num'),
  ...keys(text, 'order_sn title price pay_money shield order_message time pay_time'),
  ...keys(text, 'merch_Logistics_no user_Logistics_no'),
};
