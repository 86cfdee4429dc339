import { int, strictRecord, text } from '@/models/record';

/** The store whose payment code was scanned, and the shopper's balance. */
export class UserStoreCodeModel extends strictRecord({
  code: int,
  msg: text,
  data: strictRecord({
    seller: strictRecord({
      logo: text,
      shop_name: text,
      is_discount: int,
      /** The share of the bill that the shopper pays, in percent. */
      discount_price: int,
    }),
    user: strictRecord({ user_money: text }),
  }),
}) {}
