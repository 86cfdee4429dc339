import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { id, int, keys, strictRecord, text } from '@/models/record';

export class ZhuanTiGoodsModel extends strictRecord({
  ...keys(id, 'goods_id cat_id user_cat user_id'),
  ...keys(text, 'goods_sn goods_name'),
  click_count: int,
  brand_id: id,
  provider_name: text,
  goods_number: int,
  ...keys(text, 'market_price shop_price promote_price'),
  ...keys(int, 'promote_start_date promote_end_date'),
  ...keys(text, 'goods_thumb goods_img original_img'),
  sales_volume: int,
}) {}

export class CustomTopic extends strictRecord(keys(text, 'title topic_img')) {}

/**
 * Loads the products in a promotion (`CustomTopic`). To sort them, send either `price_desc` or `sales_volume`, with the
 * value "asc" or "desc".
 */
export class ZhuanTiRequest extends ZelvoPagedRequest<
  ZhuanTiGoodsModel,
  Params<'custom_id' | 'price_desc' | 'sales_volume'>
> {
  endpoint = 'custom/goods';
  protected model = ZhuanTiGoodsModel;

  protected override pageParameters(page: number) {
    return { size: this.pageSize, page };
  }

  /** Returns false only for an empty page, because the mall marks the end of the list with an empty page. */
  protected override hasMore(goods: ZhuanTiGoodsModel[]) {
    return goods.length > 0;
  }
}
