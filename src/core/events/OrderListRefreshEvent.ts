import type { Id } from '@/models/json';

/**
 * Orders have changed: their lists load again. The page of the one that has changed closes, since only the lists learn how
 * it stands now; after a refusal it stays if the order is as it shows.
 */
export class OrderListRefreshEvent {
  constructor(
    readonly orderId?: Id | string,
    /**
     * What an order comes from that doesn't exist yet, such as "cart", "goods 107" or "voucher 500100": vouchers stand in a
     * list of their own. Of an order that exists, the goods or the application for a refund.
     */
    readonly subject?: string,
  ) {}
}
