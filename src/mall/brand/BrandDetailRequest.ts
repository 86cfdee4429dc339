import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { BrandDetailModel } from '@/models/BrandDetailModel';

export class BrandDetailRequest extends ZelvoBaseRequest<Params<'brand_id'>> {
  endpoint = 'brand/detail';
  override name = 'BrandDetailRequest';
  override cacheEnable = true;
  override cacheInvalidTime = 2 * 24 * 3600;

  getDetail() {
    return BrandDetailModel.fromJson(this.getData());
  }
}
