import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { GoodsSort } from '@/common/GoodsSort';
import { mallList } from '@/common/mallList';
import { id, int, keys, strictRecord, text } from '@/models/record';

export class CategoryGoodsModel extends strictRecord({
  goods_id: id,
  ...keys(text, 'goods_name shop_price goods_thumb'),
  goods_number: int,
  market_price: text,
  sales_volume: int,
  ...keys(text, 'brand_name market_price_formated shop_price_formated'),
}) {}

class CategoryGoodsListRequest extends ZelvoPagedRequest<
  CategoryGoodsModel,
  Params<'id' | 'keyword' | 'sort_key' | 'sort_value'>
> {
  endpoint = 'goods/list';
  protected model = CategoryGoodsModel;

  protected override pageParameters(page: number) {
    return { page, per_page: this.pageSize, shop: 1, warehouse_id: '1', area_id: '1' };
  }

  /** Assumes that another page follows if this page is full, because the mall doesn't send the number of pages. */
  protected override hasMore(goods: CategoryGoodsModel[]) {
    return goods.length >= this.pageSize;
  }
}

/** The products in a category. If there is a keyword, the list contains only products that match it. */
export class CategoryGoodsList {
  keyword = '';
  readonly sort = new GoodsSort();
  readonly goods = mallList(
    () =>
      new CategoryGoodsListRequest({
        id: this.id,
        keyword: this.keyword,
        sort_key: String(this.sort.index),
        sort_value: this.sort.ascending ? 1 : 0,
      }),
    { id: (goods) => goods.goods_id ?? goods, failure: '请求失败', footerTells: true },
  );

  constructor(private id: string) {}

  search(keyword: string) {
    this.keyword = keyword;
    this.goods.reload({ clear: true });
  }
}
