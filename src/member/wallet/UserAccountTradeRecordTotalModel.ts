import { lenientRecord, real, text } from '@/models/record';

/**
 * The total income and expenditure in a month or, if `month` is empty, in the range of days that the shopper has
 * chosen.
 */
export class UserAccountTradeRecordTotalModel extends lenientRecord({
  month: text,
  total_income: real,
  formatted_total_income: text,
  total_expenditure: real,
  formatted_total_expenditure: text,
}) {}
