import { int, keys, strictRecord } from '@/models/record';

/** Number of the shopper's voucher orders in each state. */
export class DiscountCardNumModel extends strictRecord(keys(int, 'nopaid noused comment complete invalid')) {}
