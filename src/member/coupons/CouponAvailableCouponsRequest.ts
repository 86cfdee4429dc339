import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { CouponAvailableCouponsModel } from '@/models/CouponAvailableCouponsModel';

export class CouponAvailableCouponsRequest extends ZelvoPagedRequest<
  CouponAvailableCouponsModel,
  Params<'coupon_type'>
> {
  endpoint = 'coupon/available/coupons';
  protected model = CouponAvailableCouponsModel;
}
