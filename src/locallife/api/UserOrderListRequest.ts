import type { Params } from '@/api/ZelvoBaseRequest';
import { DiscountCardOrderModel } from '@/models/DiscountCardOrderModel';
import { NearbyPagedRequest } from './NearbyPagedRequest';

/**
 * The user's voucher orders. Status 0: all, 1: to be paid, 2: to be used, 3: to be reviewed, 4: completed, 5: no longer
 * valid.
 */
export class UserOrderListRequest extends NearbyPagedRequest<DiscountCardOrderModel, Params<'status'>> {
  endpoint = 'user/order/list';
  protected model = DiscountCardOrderModel;
  protected override pageSize = 15;

  protected override pageParameters(page: number) {
    return { ...super.pageParameters(page), type: 'virtual' };
  }
}
