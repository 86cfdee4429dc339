import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { StoreAndGoodsModel, StoreGoods } from './StoreAndGoodsModel';

/**
 * Loads a store and its products. Never cache or log the response, because it also contains keys for the store's own
 * services.
 */
export class GoodsShopRequest extends ZelvoPagedRequest<StoreGoods, Params<'id' | 'sort' | 'order'>> {
  endpoint = 'store/detail';
  protected model = StoreGoods;

  protected override pageParameters(page: number) {
    return { per_page: this.pageSize, cate_key: 'is_on_sale', cat_id: '0', page };
  }

  /** Treats a missing code as success, because a successful response doesn't contain a code. */
  override get code() {
    return this.hasAnswer ? (super.code ?? 0) : undefined;
  }

  /**
   * Returns the whole response body (`response.data`) after a success. Only the body of a refusal has a "data" field of
   * its own.
   */
  override getData() {
    return this.code === 0 ? this.response?.data : super.getData();
  }

  /** Loads a page of products. For the first page, the result also contains the store (`about`). */
  override async getPage(page: number) {
    this.page = page;
    await this.handle();
    const store = this.answer(StoreAndGoodsModel);
    if (!store?.detail && !store?.goods) return undefined;
    const items = store.goods ?? [];
    return { items, more: items.length > 0, about: page === 1 ? store : undefined };
  }
}
