import { StoreAttentionRequest } from '@/api/StoreAttentionRequest';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import type { Id } from '@/models/json';
import type { Asked } from '@/toolkit/Asked';
import { change } from './changes/change';
import { asSeen } from './changes/follow';

/**
 * Follows a store or, when the shopper sees that he follows it, no longer. The mall turns round whatever it finds, so
 * nothing is sent as long as what is `shown` is in doubt. Its page follows `StoreFollowEvent`.
 */
export const turnFollow = (storeId: Id, shown: Asked<string>, isFollowed: () => boolean) =>
  change(new StoreFollowEvent(storeId), new StoreAttentionRequest({ id: String(storeId) }), {
    stillValid: asSeen(shown, isFollowed),
    failure: '关注失败',
    letsTaps: true,
  });
