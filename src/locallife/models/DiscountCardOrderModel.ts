import { anyText, id, int, keys, list, readOnly, strictRecord, text } from '@/models/record';

/** A line in a voucher order: the voucher and its quantity. */
export class Goods extends strictRecord({
  order_id: id,
  goods_number: int,
  goods_id: id,
  ...keys(text, 'goods_name goods_attr goods_price goods_thumb goods_price_formated'),
}) {}

/**
 * An order for a nearby store's vouchers. The mall sends the states of the order as Chinese words, such as "已付款" and
 * "已点评".
 */
export class DiscountCardOrderModel extends strictRecord({
  sec_id: readOnly(anyText),
  order_id: id,
  ...keys(text, 'order_sn order_status shipping_name shipping_id pay_status goods_amount order_amount'),
  ...keys(text, 'add_time shipping_status money_paid shipping_fee extension_code invoice_no is_comment'),
  goods: list(Goods),
  shop_name: text,
  total_number: int,
  is_invalid: readOnly(text),
  ...keys(text, 'goods_amount_formated money_paid_formated order_amount_formated shipping_fee_formated'),
  ...keys(text, 'total_amount total_amount_formated shipping_relname'),
  /** When the vouchers expire, in seconds since 1970, or 0 if they don't expire. */
  invalid_time: readOnly(int),
}) {}
