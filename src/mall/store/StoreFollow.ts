import { StoreAttentionRequest } from '@/api/StoreAttentionRequest';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import type { StoreAnswer } from './GoodsShopRequest';

/**
 * Whether the shopper follows a store. The mall has one call for both ways, which turns round whatever it finds: it is
 * sent only when what it finds is known.
 */
export class StoreFollow {
  isFollowed = false;
  storeId = '';
  private isSure = false;
  /** What the mall was asked before this time doesn't count any more. */
  private since = 0;

  constructor(private ask: () => Promise<StoreAnswer | undefined>) {}

  learn({ store, askedAt }: StoreAnswer) {
    if (askedAt < this.since) return;
    this.storeId = String(store.detail?.user_id ?? '');
    this.isFollowed = store.collect?.ect === 1;
    this.isSure = true;
  }

  /** Somebody else may have signed in, or nobody knows what the last call has done. */
  doubt() {
    this.isSure = false;
    this.since = performance.now();
  }

  /** Another page has changed it. */
  hear({ storeId, isFollowed }: StoreFollowEvent) {
    if (storeId !== this.storeId) return;
    this.isFollowed = isFollowed;
    this.isSure = true;
    this.since = performance.now();
  }

  /** Follows the store, or no longer, unless that is so already. False: it couldn't be done. */
  async turnTo(wish: boolean) {
    if (!(await this.makeSure())) return false;
    if (this.isFollowed === wish) return true;
    const request = await new StoreAttentionRequest({ id: this.storeId }).handle();
    if (request.isSuccess()) {
      ZelvoEventBus.eventBus.fire(new StoreFollowEvent(this.storeId, wish));
      this.hear(new StoreFollowEvent(this.storeId, wish));
    } else if (!request.hasAnswer) {
      this.doubt();
      await this.makeSure();
    }
    return this.isSure && this.isFollowed === wish;
  }

  private async makeSure() {
    const answer = this.isSure ? undefined : await this.ask();
    if (answer) this.learn(answer);
    return this.isSure;
  }
}
