import type { Id } from '@/models/json';

/** Fired when the shopper has ordered a product with a gift card, or when such an order has changed. */
export class GiftcardOrderEvent {
  constructor(
    readonly cardNo?: string,
    readonly orderId?: Id,
  ) {}
}

/** Fired when a gift card has been added to the shopper's account or removed from it. */
export class GiftCardBoundEvent {
  constructor(readonly cardNo: string) {}
}

/**
 * Fired when a prepaid card has been added or topped up. `card` is the card number of a new card, or the id of a card
 * that was topped up.
 */
export class ValueCardBoundEvent {
  constructor(readonly card: Id | string) {}
}
