import type { Id } from '@/models/json';

/**
 * Fired when the shopper has followed or unfollowed a store. Also fired if there was no response, because the mall
 * might still have made the change.
 */
export class StoreFollowEvent {
  constructor(readonly storeId: Id) {}
}
