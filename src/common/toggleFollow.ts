import { StoreAttentionRequest } from '@/api/StoreAttentionRequest';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import type { Id } from '@/models/json';
import type { Asked } from '@/toolkit/Asked';
import { change } from './changes/change';
import { asSeen } from './changes/follow';

/**
 * Follows a store, or unfollows it if the shopper already follows it. The mall gets the same request in both cases. So
 * the request is sent only if the shopper still sees the store's current state. Otherwise, the request might do the
 * opposite of what they want. The page must follow `StoreFollowEvent`.
 */
export const toggleFollow = (storeId: Id, shown: Asked<string>, isFollowed: () => boolean) =>
  change(new StoreFollowEvent(storeId), new StoreAttentionRequest({ id: String(storeId) }), {
    stillValid: asSeen(shown, isFollowed),
    failure: '关注失败',
    letsTaps: true,
  });
