import { id, int, keys, lenientRecord, real, text } from './record';

/** One of the shopper's coupons. The mall spells some keys "formated…" and others "formatted…". */
export class BonusModel extends lenientRecord(
  {
    seller_name: text,
    bonus_id: id,
    bonus_sn: text,
    type_id: id,
    ...keys(
      text,
      'type_name type_money bonus_money_formated min_goods_amount use_start_date use_end_date status',
    ),
    ...keys(text, 'formated_use_start_date formated_use_end_date formated_min_goods_amount'),
    bonus_status: int,
    ...keys(text, 'formatted_bonus_status formatted_use_start_date formatted_use_end_date bonus_name'),
    bonus_amount: real,
    ...keys(text, 'formatted_bonus_amount start_date end_date formatted_start_date formatted_end_date'),
    request_amount: real,
    ...keys(text, 'formatted_request_amount label_status use_range label_use_range'),
  },
  { onlyObjects: true },
) {}
