import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor } from '@/common/ask';
import type { Id } from '@/models/json';
import { Loaded } from '@/toolkit/Loaded';
import { UserPromotionPosterModel } from './inviteAnswers';

/** Options for loading in advance. A failure is only shown when a tap needs the data. */
export const preloading = { quiet: true, failure: null, opensLogin: true };

/** The shopper's invitation poster in one of several designs. 0 stands for the design that the mall chooses. */
export class Posters extends Loaded<UserPromotionPosterModel> {
  private wanted: Id = 0;
  /** The design that was loaded last. Its picture may still be loading. */
  private design: Id = 0;

  constructor() {
    super(async () => {
      const { wanted: poster_id } = this;
      const data = { token: ZelvoBaseApp.getToken(), poster_id };
      const poster = await askFor(UserPromotionPosterModel, 'user/promotion_poster', data, preloading);
      // If the shopper has switched to another design meanwhile, this one isn't shown.
      if (poster && poster_id === this.wanted) this.design = poster_id;
      // Keeps the old poster on the screen until the new picture has loaded.
      if (this.value && poster?.img_url)
        await Object.assign(new Image(), { src: poster.img_url })
          .decode()
          .catch(() => {});
      return poster;
    });
  }

  /** Switches to the next design (1) or the previous one (-1). After the last design comes the first. */
  async turn(way: 1 | -1) {
    const designs = this.value?.list ?? [];
    const place = designs.findIndex(({ poster_id }) => poster_id === this.design) + way;
    const next = designs[place] ?? designs.at(way > 0 ? 0 : -1);
    if (next?.poster_id === undefined) return;
    this.wanted = next.poster_id;
    await this.reload();
  }
}
