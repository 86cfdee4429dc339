import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { GoodsListModel } from '@/models/GoodsListModel';
import type { JsonObject } from '@/models/json';

interface Filter {
  filter?: Omit<Params<'keywords' | 'sort_by' | 'brand_id' | 'shop_id' | 'category_id'>, 'token'> & {
    price_range?: Omit<Params<'price_min' | 'price_max'>, 'token'>;
  };
}

export class GoodsListRequest extends ZelvoPagedRequest<GoodsListModel, Params<'area_id'> & Filter> {
  endpoint = 'goods/list';
  protected model = GoodsListModel;
  override name = 'GoodsListRequest';
  override cacheEnable = true;

  protected override defaults(): JsonObject {
    return { filter: { price_range: {} }, ...super.defaults() };
  }
}
