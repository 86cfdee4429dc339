import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { BrandGoodsCategoryModel } from '@/models/BrandGoodsCategoryModel';
import { list } from '@/models/record';

export class BrandGoodsCategoryRequest extends ZelvoBaseRequest<Params<'brand_id'>> {
  endpoint = 'brand/goods/category';
  override name = 'BrandGoodsCategoryRequest';
  override cacheEnable = true;
  override cacheInvalidTime = 2 * 24 * 3600;

  getList() {
    const data = this.getData();
    return Array.isArray(data) ? list(BrandGoodsCategoryModel).lenient(data, 'data') : undefined;
  }
}
