import { id, keys, list, strictRecord, text } from '@/models/record';

/** An entry in the account's history: money received, spent or withdrawn. */
export class AccountLogEntry extends strictRecord({
  log_sn: id,
  ...keys(text, 'type money discount_price status time'),
}) {}

export class UserAccountLogModel extends strictRecord({
  /** The total that the user has saved through discounts. */
  discount_price: text,
  list: list(AccountLogEntry),
}) {}
