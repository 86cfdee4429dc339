import { id, keys, lenientRecord, text } from '@/models/record';

/** A top-up or a withdrawal. */
export class UserAccountRecordModel extends lenientRecord({
  account_id: id,
  user_id: id,
  ...keys(text, 'admin_user amount format_amount add_time user_note type type_lable payment_name'),
  payment_id: id,
  ...keys(text, 'is_paid pay_status'),
}) {}
