import { askFor, withoutToast } from '@/common/ask';
import { id, list, strictRecord, text } from '@/models/record';

export class BrowseHistoryGoodsModel extends strictRecord({
  goods_id: id,
  goods_name: text,
  extension_code: text,
  goods_thumb: text,
  goods_img: text,
  market_price: text,
  shop_price: text,
}) {}

export class BrowseHistoryModel extends strictRecord({ list: list(BrowseHistoryGoodsModel) }) {}

/** Returns the products that the shopper has viewed, as recorded by the mall. */
export async function browseHistory() {
  const history = await askFor(BrowseHistoryModel, 'goods/history', { size: 100, page: 1 }, withoutToast);
  return history && (history.list ?? []);
}
