import type { Id } from '@/models/json';

/** A product was ordered with a gift card, or such an order has changed. */
export class GiftcardOrderEvent {
  constructor(
    readonly cardNo?: string,
    readonly orderId?: Id,
  ) {}
}

/** A gift card was added to the shopper's account, or removed from it. */
export class GiftCardBoundEvent {
  constructor(readonly cardNo: string) {}
}

/** A prepaid card was added (`card` is its number) or recharged (`card` is its id). */
export class ValueCardBoundEvent {
  constructor(readonly card: Id | string) {}
}
