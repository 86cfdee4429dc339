import { int, keys, lenientRecord } from './record';

/** How many goods a brand has. */
export class BrandGoodsSummaryModel extends lenientRecord(
  keys(int, 'total_goods_count new_goods_count hot_goods_count'),
) {}
