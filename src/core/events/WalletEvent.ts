/**
 * Fired when the shopper's balance might have changed. `kind` is the reason: a withdrawal by a shopper ("raply") or by
 * a merchant ("withdrawal"), or a payment at a store ("bill") or for an order ("order").
 */
export class WalletEvent {
  constructor(
    readonly kind: 'raply' | 'withdrawal' | 'bill' | 'order',
    readonly store?: string,
  ) {}
}
