import { StoreAttentionRequest } from '@/api/StoreAttentionRequest';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import type { Id } from '@/models/json';
import type { Asked } from '@/toolkit/Asked';
import { asSeen } from './changes/asSeen';
import { change } from './changes/change';

/**
 * Follows a store or, if the shopper already follows it, unfollows it. The mall gets the same request in both cases. On
 * an outdated page, this request would do the opposite of what the shopper wants, so it is sent only if `isFollowed`
 * still returns the same as when they tapped. The page must follow `StoreFollowEvent`.
 */
export const toggleFollow = (storeId: Id, shown: Asked<string>, isFollowed: () => boolean) =>
  change(new StoreFollowEvent(storeId), new StoreAttentionRequest({ id: String(storeId) }), {
    stillValid: asSeen(shown, isFollowed),
    failure: '关注失败',
    letsTaps: true,
  });
