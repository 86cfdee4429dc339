import type { Id } from '@/models/json';

/** The shopper follows this store now, or no longer, or that may be so. */
export class StoreFollowEvent {
  constructor(readonly storeId: Id) {}
}
