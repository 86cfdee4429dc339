import type { Id } from '@/models/json';

/** Goods were ordered for a gift card, or such an order has changed. */
export class GiftcardOrderEvent {
  constructor(
    readonly cardNo?: string,
    readonly orderId?: Id,
  ) {}
}
