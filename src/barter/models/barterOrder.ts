import { id, int, keys, text } from '@/models/record';

/**
 * Keys that an exchange has both in the list of exchanges and on its details page. The buyer offers an exchange for the
 * seller's goods, and gives other goods, value units or both. `user_…` and `pay_status` are about the buyer, and
 * `merch_…` is about the seller. `seller` is 1 if the shopper is the seller.
 */
export const barterOrder = {
  ...keys(id, 'order_id goods_id user_id seller_id user_goods_id user_address merch_address'),
  ...keys(int, 'seller pay_status merch_pay_status pay_type number user_goods_num'),
  ...keys(text, 'order_sn title price pay_money shield order_message time pay_time'),
  ...keys(text, 'merch_Logistics_no user_Logistics_no'),
};
