/*
 * Loads the coupons of the given `coupon_type` page by page, with each entry as a
 * `CouponAvailableCouponsModel`.
 */
import { CouponAvailableCouponsModel } from '@/models/CouponAvailableCouponsModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class CouponAvailableCouponsRequest extends ZelvoPagedRequest<
  CouponAvailableCouponsModel,
  Params<'coupon_type'>
> {
  endpoint = 'coupon/available/coupons';
  protected model = CouponAvailableCouponsModel;
}
