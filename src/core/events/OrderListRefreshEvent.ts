import type { Id } from '@/models/json';

/**
 * Fired when an order might have changed. The order lists then reload. The order's detail page closes, unless the mall
 * has refused the change and the order's status is still the same.
 */
export class OrderListRefreshEvent {
  constructor(
    readonly orderId?: Id | string,
    /**
     * For an order that doesn't exist yet, this is its origin: "cart", "goods 107" or "voucher 500100". For an existing
     * order, it is the id of the product or refund application that has changed, or "voucher refund".
     *
     * If the subject starts with "voucher", only the list of vouchers reloads. With any other subject, only the list of
     * the mall's orders reloads. Without a subject, both lists reload.
     */
    readonly subject?: string,
  ) {}
}
