import type { Id } from '@/models/json';

/** The shopper has received this coupon. */
export class CouponEvent {
  constructor(readonly couponId: Id) {}
}
