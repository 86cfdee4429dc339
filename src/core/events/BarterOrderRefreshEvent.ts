import type { Id } from '@/models/json';

/** An exchange has gone on, or has been offered for these goods; the lists of exchanges load again. */
export class BarterOrderRefreshEvent {
  constructor(
    readonly orderId?: Id,
    readonly goodsId?: Id,
  ) {}
}
