import { keys, list, strictRecord, text } from '@/models/record';

/** An order that a merchant was paid for. */
export class SellerOrder extends strictRecord(keys(text, 'order_sn pay_time order_amount')) {}

export class SellerOrderFictitiousModel extends strictRecord({
  /** The total income of the requested days. */
  price: text,
  list: list(SellerOrder),
}) {}
