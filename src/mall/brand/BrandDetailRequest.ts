import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { BrandDetailModel } from '@/models/BrandDetailModel';
import { isObject } from '@/models/json';

export class BrandDetailRequest extends ZelvoBaseRequest<Params<'brand_id'>> {
  endpoint = 'brand/detail';
  override name = 'BrandDetailRequest';
  override cacheEnable = true;
  override cacheInvalidTime = 2 * 24 * 3600;
  protected override isUseful = isObject;

  getDetail() {
    return BrandDetailModel.fromJson(this.getData());
  }
}
