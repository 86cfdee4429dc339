import { int, keys, lenientRecord, text } from '@/models/record';

/** An entry in the points log. */
export class UserAccountIntegralRecordModel extends lenientRecord({
  ...keys(text, 'change_log last_opreate_time'),
  change_integral: int,
  change_type: text,
}) {}
