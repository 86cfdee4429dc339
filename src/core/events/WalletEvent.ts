/** Money has moved: paid in, drawn out by a shopper or a merchant, or paid to a store or for an order. */
export class WalletEvent {
  constructor(
    readonly kind: 'deposit' | 'raply' | 'withdrawal' | 'bill' | 'order',
    readonly store?: string,
  ) {}
}
