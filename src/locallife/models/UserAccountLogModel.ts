import { id, keys, list, strictRecord, text } from '@/models/record';

/** An entry of the account: what came, what was spent or withdrawn. */
export class AccountLogEntry extends strictRecord({
  log_sn: id,
  ...keys(text, 'type money discount_price status time'),
}) {}

export class UserAccountLogModel extends strictRecord({
  /** What the user has saved so far. */
  discount_price: text,
  list: list(AccountLogEntry),
}) {}
