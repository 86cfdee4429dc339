import type { Id } from '@/models/json';

/** The shopper likes this goods now, or no longer, or that may be so. */
export class GoodsLikeEvent {
  constructor(readonly goodsId?: Id) {}
}
