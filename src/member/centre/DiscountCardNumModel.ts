import { int, keys, strictRecord } from '@/models/record';

/** How many voucher orders the shopper has in each state. */
export class DiscountCardNumModel extends strictRecord(keys(int, 'nopaid noused comment complete invalid')) {}
