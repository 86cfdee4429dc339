/**
 * Money has moved: a withdrawal by a shopper ("raply") or a merchant ("withdrawal"), or a payment to a store ("bill")
 * or for an order ("order").
 */
export class WalletEvent {
  constructor(
    readonly kind: 'raply' | 'withdrawal' | 'bill' | 'order',
    readonly store?: string,
  ) {}
}
