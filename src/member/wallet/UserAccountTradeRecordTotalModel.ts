import { lenientRecord, real, text } from '@/models/record';

/** Income and expenditure of a month. For a range of days, `month` is empty. */
export class UserAccountTradeRecordTotalModel extends lenientRecord({
  month: text,
  total_income: real,
  formatted_total_income: text,
  total_expenditure: real,
  formatted_total_expenditure: text,
}) {}
