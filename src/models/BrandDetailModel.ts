import { BrandGoodsSummaryModel } from './BrandGoodsSummaryModel';
import { id, keys, lenientRecord, text } from './record';

/** A brand. */
export class BrandDetailModel extends lenientRecord({
  brand_id: id,
  ...keys(text, 'brand_name brand_letter brand_link brand_logo brand_background_img'),
  goods_summary: BrandGoodsSummaryModel,
}) {}
