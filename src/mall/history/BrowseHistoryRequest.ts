import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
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

/** The goods that the server recorded as viewed. */
export class BrowseHistoryRequest extends ZelvoBaseRequest {
  endpoint = 'goods/history';

  async getHistory(page: number) {
    await this.setData({ size: 100, page }).handle();
    return this.answer(BrowseHistoryModel);
  }
}
