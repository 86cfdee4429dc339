import type { Id } from '@/models/json';

/** Orders have changed; every order list loads again. Pages about the one that has changed are out of date. */
export class OrderListRefreshEvent {
  constructor(readonly orderId?: Id | string) {}
}
