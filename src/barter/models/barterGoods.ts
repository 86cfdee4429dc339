import { id, int, keys, strictRecord, text } from '@/models/record';

/**
 * Keys that are the same in all lists of goods for exchange. The keys for pictures aren't included, because their
 * format differs from list to list.
 */
export const barterGoods = {
  ...keys(id, 'goods_id user_id address_id cid'),
  ...keys(text, 'title price shield_price cat_id address add_time company message type_msg certificates'),
  goods_msg: text,
  ...keys(int, 'stock count goods_type is_new is_shelf pay_type_exchange pay_type_price pay_type_shield'),
  ...keys(int, 'production quality sort status views_number'),
};

/** The number of a page (`page`), its size (`count`) and the length of the whole list (`total`). */
export class Page extends strictRecord(keys(int, 'count page total')) {}
