/**
 * Fired when the signed-in user's balance might have changed. `kind` is the reason:
 * - "raply": a shopper has withdrawn money.
 * - "withdrawal": a merchant has withdrawn money.
 * - "bill": the user has paid a bill at a store.
 * - "order": the user has paid for an order.
 */
export class WalletEvent {
  constructor(
    readonly kind: 'raply' | 'withdrawal' | 'bill' | 'order',
    readonly store?: string,
  ) {}
}
