import type { Id } from '@/models/json';

/** Goods were ordered for a gift card, or such an order has changed. */
export class GiftcardOrderEvent {
  constructor(
    readonly cardNo?: string,
    readonly orderId?: Id,
  ) {}
}

/** This gift card belongs to the shopper now, or no longer. */
export class GiftCardBoundEvent {
  constructor(readonly cardNo: string) {}
}

/** The shopper has another value card, by its number, or one that he has has another value. */
export class ValueCardBoundEvent {
  constructor(readonly card: Id | string) {}
}
