import { int, strictRecord, text } from '@/models/record';

/** The store behind a scanned collection code, and who would pay there. */
export class UserStoreCodeModel extends strictRecord({
  code: int,
  msg: text,
  data: strictRecord({
    seller: strictRecord({
      logo: text,
      shop_name: text,
      is_discount: int,
      /** The share of the bill that is paid, in percent. */
      discount_price: int,
    }),
    user: strictRecord({ user_money: text }),
  }),
}) {}
