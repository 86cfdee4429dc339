import type { Id } from '@/models/json';

/** The shopper has followed or unfollowed this store, or may have, if no answer came. */
export class StoreFollowEvent {
  constructor(readonly storeId: Id) {}
}
