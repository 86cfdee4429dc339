import type { Params } from '@/api/ZelvoBaseRequest';
import { NearbyPagedRequest } from '@/locallife/api/NearbyPagedRequest';
import { OLGoodsModel } from '@/models/OLGoodsModel';

/** The goods of the mall tab, sorted by price or by sales when one of these says "asc" or "desc". */
export class OLMallHomeRequest extends NearbyPagedRequest<
  OLGoodsModel,
  Params<'price_desc' | 'sales_volume'>
> {
  endpoint = 'index/goods';
  protected model = OLGoodsModel;

  protected override pageParameters(page: number) {
    return { page };
  }
}
