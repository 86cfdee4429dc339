import type { Id } from '@/models/json';

/**
 * Orders have changed; every order list loads again. Pages about the one that has changed are out of date. An order that
 * doesn't exist yet goes by what it comes from: the cart, a goods or a voucher. So does an application for some goods of
 * an order.
 */
export class OrderListRefreshEvent {
  constructor(
    readonly orderId?: Id | string,
    readonly from?: string,
  ) {}
}
