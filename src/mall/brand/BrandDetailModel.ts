import { id, int, keys, lenientRecord, text } from '@/models/record';

/** How many products a brand has in total, and how many of them are new or popular. */
class BrandGoodsSummaryModel extends lenientRecord(
  keys(int, 'total_goods_count new_goods_count hot_goods_count'),
) {}

export class BrandDetailModel extends lenientRecord({
  brand_id: id,
  ...keys(text, 'brand_name brand_letter brand_link brand_logo brand_background_img'),
  goods_summary: BrandGoodsSummaryModel,
}) {}
