import type { Id } from '@/models/json';

/**
 * An order has changed, so the order lists reload. The page of this order closes, because only the lists load the
 * order's new state. After a refusal, it stays open if it still shows the current state.
 */
export class OrderListRefreshEvent {
  constructor(
    readonly orderId?: Id | string,
    /**
     * For an order that doesn't exist yet, its origin: "cart", "goods 107" or "voucher 500100". For an existing order,
     * the part that has changed, such as a product or a refund application. A subject that starts with "voucher"
     * reloads only the list of vouchers, any other subject only the list of the mall's orders.
     */
    readonly subject?: string,
  ) {}
}
