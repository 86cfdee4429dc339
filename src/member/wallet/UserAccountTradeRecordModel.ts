import { keys, lenientRecord, real, text } from '@/models/record';

/** A transaction in the account statement. */
export class UserAccountTradeRecordModel extends lenientRecord({
  ...keys(text, 'trade_log month last_opreate_time'),
  trade_change_amount: real,
  ...keys(text, 'formated_trade_change_amount trade_change_type'),
}) {}
