import { StoreAttentionRequest } from '@/api/StoreAttentionRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import type { Id } from '@/models/json';
import { change } from './changes/change';

/** A store or a list of them. */
interface Shown {
  state: string;
  refresh(): Promise<void>;
}

/**
 * Follows a store or, when the shopper sees that he follows it, no longer. The mall turns round whatever it finds, so
 * what is shown is asked for first, to see whether that is still so. Its page follows `StoreFollowEvent`.
 */
export async function turnFollow(storeId: Id, shown: Shown, isFollowed: () => boolean) {
  const request = new StoreAttentionRequest({ id: String(storeId) });
  const seen = isFollowed();
  const stands = async () => {
    await shown.refresh();
    return shown.state !== 'failed' && isFollowed() === seen;
  };
  const isTurned = await change(new StoreFollowEvent(storeId), request, { stands, failure: null });
  if (!isTurned && request.hasAnswer) ZelvoBaseApp.showAndDismiss('normal', '关注失败');
}
