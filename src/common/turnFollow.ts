import { StoreAttentionRequest } from '@/api/StoreAttentionRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import type { Id } from '@/models/json';
import type { Asked } from '@/toolkit/Asked';
import { change } from './changes/change';
import { asSeen } from './changes/follow';

/**
 * Follows a store or, when the shopper sees that he follows it, no longer. The mall turns round whatever it finds, so
 * nothing is sent as long as what is `shown` is in doubt. Its page follows `StoreFollowEvent`.
 */
export async function turnFollow(storeId: Id, shown: Asked<string>, isFollowed: () => boolean) {
  const request = new StoreAttentionRequest({ id: String(storeId) });
  const stands = asSeen(shown, isFollowed);
  const isTurned = await change(new StoreFollowEvent(storeId), request, {
    stands,
    failure: null,
    letsTaps: true,
  });
  if (!isTurned && request.hasAnswer) ZelvoBaseApp.showAndDismiss('normal', '关注失败');
}
