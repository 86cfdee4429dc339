import { id, keys, strictRecord, text } from './record';

/** A bank card to which the shopper can withdraw money. */
export class BankCardModel extends strictRecord({
  ...keys(id, 'card_id user_id'),
  ...keys(text, 'user_name user_card'),
  bank_id: id,
  ...keys(text, 'user_mobile create_time brank_name end_card_no'),
}) {}
