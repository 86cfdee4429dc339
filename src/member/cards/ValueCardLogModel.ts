import { id, keys, lenientRecord, real, text } from '@/models/record';

/** An entry in the log of a prepaid card. */
export class ValueCardLogModel extends lenientRecord(
  {
    value_card_id: id,
    ...keys(text, 'value_card_sn name'),
    order_id: id,
    ...keys(text, 'order_sn type'),
    change_amount: real,
    formatted_record_time: text,
  },
  { onlyObjects: true },
) {}
