import { int, keys, strictRecord } from '@/models/record';

/** The number of voucher orders that the shopper has in each state. */
export class DiscountCardNumModel extends strictRecord(keys(int, 'nopaid noused comment complete invalid')) {}
