import { anyText, id, int, keys, list, strictRecord, text } from '@/models/record';

/** A product in an order. */
export class MaterialOrderGoodsModel extends strictRecord({
  /** If this isn't 0, the product can be returned regardless of the order's status. */
  is_return: int,
  /** 1 if the shopper has applied for a refund or return. */
  return_status: int,
  goods_id: id,
  goods_name: text,
  goods_number: int,
  ...keys(text, 'goods_thumb goods_price goods_price_formated goods_sn shop_name'),
}) {}

/** The details of an order. Times are in seconds since 1970, except `add_time`, which is already formatted. */
export class MaterialOrderDetailModel extends strictRecord({
  ...keys(text, 'add_time address'),
  /** The payment deadline. */
  order_cancel_time: int,
  order_confirm_time: int,
  ...keys(text, 'consignee mobile money_paid goods_amount goods_amount_formated'),
  ...keys(text, 'order_amount order_amount_formated'),
  order_id: id,
  ...keys(text, 'order_sn tax_id inv_payee inv_content'),
  ...keys(int, 'vat_id invoice_type'),
  /** The parcel's tracking number. */
  invoice_no: text,
  ...keys(text, 'order_status pay_status shipping_status'),
  pay_time: int,
  ...keys(text, 'pay_fee pay_fee_formated pay_name shipping_fee discount shipping_fee_formated'),
  ...keys(text, 'discount_formated shipping_id shipping_name total_amount total_amount_formated coupons'),
  goods: list(MaterialOrderGoodsModel),
  total_number: int,
  /** `surplus` is the amount paid from the balance. */
  ...keys(text, 'shipping_relname surplus'),
  goods_total_amount: anyText,
}) {}
