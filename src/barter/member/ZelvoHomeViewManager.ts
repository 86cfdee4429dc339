import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askBy } from '@/common/ask';
import { HomeFeed } from '@/models/HomeFeed';
import { Loaded } from '@/toolkit/Loaded';

class HomeCustomDataRequest extends ZelvoBaseRequest<Params<'type'>> {
  endpoint = 'home/data';

  /** The feed as it now is; nothing after a failure. */
  getFeed(before = new HomeFeed()): HomeFeed | undefined {
    return this.readable((data) => before.after(data));
  }
}

/** Loads the home feed. `<LoadedView of={manager.feed}>` shows it. */
export class ZelvoHomeViewManager {
  readonly feed: Loaded<HomeFeed> = new Loaded(() => this.getHomeData());
  private underWay?: Promise<HomeFeed | undefined>;

  /** @param type asks the mall for a feed of its own kind. */
  constructor(private type?: string) {}

  /** Whoever asks while the feed is on its way gets that one: it would be the same. */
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
