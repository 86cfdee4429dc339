import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { HomeFeed } from '@/models/HomeFeed';

export class HomeCustomDataRequest extends ZelvoBaseRequest<Params<'type'>> {
  endpoint = 'home/data';

  /** The feed as it now is; nothing after a failure. */
  getFeed(before = new HomeFeed()): HomeFeed | undefined {
    return this.readable((data) => before.after(data));
  }
}
