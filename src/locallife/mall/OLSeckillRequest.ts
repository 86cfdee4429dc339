import type { Params } from '@/api/ZelvoBaseRequest';
import { NearbyPagedRequest } from '@/locallife/api/NearbyPagedRequest';
import { OLSeckillGoodsModel } from './seckillModels';

/** Loads the products in one time slot of a flash sale. */
export class OLSeckillRequest extends NearbyPagedRequest<
  OLSeckillGoodsModel,
  Params<'type' | 'sec_id' | 'tb_id'>
> {
  endpoint = 'seckill/data/list';
  protected model = OLSeckillGoodsModel;

  protected override hasMore(goods: OLSeckillGoodsModel[]) {
    return goods.length === this.pageSize;
  }
}
