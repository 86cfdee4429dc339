import type { Params } from '@/api/ZelvoBaseRequest';
import { BarterGoodsShopClassModel } from '../models/BarterGoodsShopClassModel';
import { BarterPagedRequest } from './BarterPagedRequest';

/** A sort order; undefined means unsorted. */
export type Sort = 'SORT_ASC' | 'SORT_DESC' | undefined;

/**
 * Loads the goods that other users offer for exchange. The goods can be sorted by price and distance at the same time.
 */
export class BarterGoodsShopClassRequest extends BarterPagedRequest<
  BarterGoodsShopClassModel,
  Params<'cat_id' | 'goods_type' | 'classType'> & { shieldType?: Sort; distance?: Sort }
> {
  endpoint = 'barter/goods/shopclass';
  protected model = BarterGoodsShopClassModel;
}
