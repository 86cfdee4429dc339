import { id, int, keys, strictRecord, text } from '@/models/record';

/** A business district. */
export class BusinessListModel extends strictRecord({
  b_name: text,
  bid: id,
  ...keys(text, 'core_latitude core_longitude'),
  ...keys(int, 'create_time distance seller_count sort'),
}) {}
