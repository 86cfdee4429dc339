import type { Id } from '@/models/json';

/**
 * Fired when an order has changed. The order lists then reload, and the page of the order closes, because only the
 * lists load the order's new status. After a refused change, the page stays open if the status is still the same.
 */
export class OrderListRefreshEvent {
  constructor(
    readonly orderId?: Id | string,
    /**
     * For an order that doesn't exist yet, this is its origin: "cart", "goods 107" or "voucher 500100". For an existing
     * order, it is the part that has changed, such as a product or a refund application.
     *
     * The subject also determines which list reloads: the list of vouchers if the subject starts with "voucher", and
     * the list of the mall's orders if it doesn't. Without a subject, both lists reload.
     */
    readonly subject?: string,
  ) {}
}
