import { StoreAttentionRequest } from '@/api/StoreAttentionRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import type { Id } from '@/models/json';
import type { Loaded } from '@/toolkit/Loaded';
import { change } from './changes/change';

/**
 * Follows a store or, when the shopper sees that he follows it, no longer. The mall turns round whatever it finds, so
 * `store` is asked first whether that is still so. Its page follows `StoreFollowEvent`.
 */
export async function turnFollow(storeId: Id, store: Loaded<unknown>, isFollowed: () => boolean) {
  const request = new StoreAttentionRequest({ id: String(storeId) });
  const seen = isFollowed();
  const stands = async () => {
    await store.reload();
    return store.state === 'there' && isFollowed() === seen;
  };
  const isTurned = await change(new StoreFollowEvent(storeId), request, { stands, failure: null });
  if (!isTurned && request.hasAnswer) ZelvoBaseApp.showAndDismiss('normal', '关注失败');
}
