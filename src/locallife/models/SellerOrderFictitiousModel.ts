import { keys, list, strictRecord, text } from '@/models/record';

/** A paid order from a merchant's store. */
export class SellerOrder extends strictRecord(keys(text, 'order_sn pay_time order_amount')) {}

export class SellerOrderFictitiousModel extends strictRecord({
  /** The merchant's total income in the requested period. */
  price: text,
  list: list(SellerOrder),
}) {}
