import { id, int, keys, list, strictRecord, text } from '@/models/record';

class Goods extends strictRecord({
  ...keys(text, 'goods_name goods_thumb'),
  goods_number: int,
  ...keys(text, 'goods_attr goods_price'),
}) {}

/** An order that can be invoiced. */
export class InvoiceOrderModel extends strictRecord({
  order_id: id,
  order_amount: text,
  ru_id: id,
  goods: list(Goods),
  seller_name: text,
}) {}
