/** Money has moved: drawn out by a shopper or a merchant, or paid to a store or for an order. */
export class WalletEvent {
  constructor(
    readonly kind: 'raply' | 'withdrawal' | 'bill' | 'order',
    readonly store?: string,
  ) {}
}
