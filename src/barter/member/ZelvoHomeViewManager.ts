import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askBy } from '@/common/ask';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { HomeFeed } from '@/models/HomeFeed';
import { Loaded } from '@/toolkit/Loaded';

class HomeCustomDataRequest extends ZelvoBaseRequest<Params<'type'>> {
  endpoint = 'home/data';

  /**
   * Returns the feed, or undefined after a failure. Lists that the response doesn't contain are taken from `before`,
   * the previously loaded feed.
   */
  getFeed(before = new HomeFeed()): HomeFeed | undefined {
    return this.readable((data) => before.after(data));
  }
}

/** Loads the home feed. To show it, use `<LoadedView of={manager.feed}>`. */
export class ZelvoHomeViewManager {
  readonly feed: Loaded<HomeFeed> = new Loaded(() => this.getHomeData());
  private underWay?: Promise<HomeFeed | undefined>;

  constructor(private type?: string) {}

  /** Loads the feed. If it is already loading, waits for the current request instead of sending another. */
  private getHomeData() {
    this.underWay ??= this.load().finally(() => {
      this.underWay = undefined;
    });
    return this.underWay;
  }

  private load() {
    const request = new HomeCustomDataRequest({ token: ZelvoBaseApp.getToken(), type: this.type });
    return askBy(request, () => request.getFeed(this.feed.value), { failure: '请求失败' });
  }
}
