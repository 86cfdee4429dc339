import { id, int, keys, strictRecord, text } from '@/models/record';

/** Why a voucher can be given back. */
export class OrderAftersaleReasonModel extends strictRecord({
  cause_id: id,
  cause_name: text,
  ...keys(int, 'is_show parent_id sort_order'),
}) {}
