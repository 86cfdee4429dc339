import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { StoreAndGoodsModel, StoreGoods } from './StoreAndGoodsModel';

/** A store and its goods. The answer also holds keys of the store's own services: it is never kept, and never logged. */
export class GoodsShopRequest extends ZelvoPagedRequest<StoreGoods, Params<'id' | 'sort' | 'order'>> {
  endpoint = 'store/detail';
  protected model = StoreGoods;

  protected override pageParameters(page: number) {
    return { per_page: this.pageSize, cate_key: 'is_on_sale', cat_id: '0', page };
  }

  /** This answer needs no code. */
  override get code() {
    return this.hasAnswer ? (super.code ?? 0) : undefined;
  }

  /** Only a refusal has "data". */
  override getData() {
    return this.code === 0 ? this.response?.data : super.getData();
  }

  /** The first page tells `about` the store. */
  override async getPage(page: number) {
    this.page = page;
    await this.handle();
    const store = this.answer(StoreAndGoodsModel);
    if (!store?.detail && !store?.goods) return undefined;
    const items = store.goods ?? [];
    return { items, more: items.length > 0, about: page === 1 ? store : undefined };
  }
}
