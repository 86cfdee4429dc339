/** This gift card belongs to the shopper now, or no longer. */
export class GiftCardBoundEvent {
  constructor(readonly cardNo: string) {}
}
