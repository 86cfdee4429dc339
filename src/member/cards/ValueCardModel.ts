import { id, int, keys, lenientRecord, real, text, truth } from '@/models/record';

/** A prepaid card. */
export class ValueCardModel extends lenientRecord(
  {
    value_card_id: id,
    ...keys(text, 'value_card_sn name'),
    value: int,
    card_money: real,
    formatted_card_money: text,
    allow_recharge: truth,
    ...keys(text, 'avaliable_store label_avaliable_store avaliable_goods label_avaliable_goods'),
    ...keys(text, 'status label_status formatted_expired_time'),
  },
  { onlyObjects: true },
) {}
