import { HomeCustomDataRequest } from '@/api/HomeCustomDataRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { HomeFeed } from '@/models/HomeFeed';
import { Loaded } from '@/toolkit/Loaded';
import { askedFromHere, tellFailure } from './ask';

/** Loads the home feed. `<LoadedView of={manager.feed}>` shows it. */
export class ZelvoHomeViewManager {
  readonly feed: Loaded<HomeFeed>;

  /** @param type asks the mall for a feed of its own kind. */
  constructor(type?: string) {
    this.feed = new Loaded(async () => {
      const request = new HomeCustomDataRequest({ token: ZelvoBaseApp.getToken(), type });
      const stillAsked = askedFromHere();
      await ZelvoBaseApp.whileLoading(request.handle());
      const feed = request.getFeed(this.feed.value);
      if (!feed && stillAsked()) tellFailure(request, { failure: '请求失败' });
      return feed;
    });
  }
}
