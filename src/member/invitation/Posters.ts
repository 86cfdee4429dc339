import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor } from '@/common/ask';
import type { Id } from '@/models/json';
import { Loaded } from '@/toolkit/Loaded';
import { UserPromotionPosterModel } from './inviteAnswers';

/** A failure is told by the tap that needs the answer. */
export const untold = { quiet: true, failure: null, opensLogin: true };

/** The user's poster in one of several designs; 0 is the one that the mall chooses. */
export class Posters extends Loaded<UserPromotionPosterModel> {
  private wanted: Id = 0;
  /** The design that came last, whose picture may still be on its way. */
  private design: Id = 0;

  constructor() {
    super(async () => {
      const { wanted: poster_id } = this;
      const data = { token: ZelvoBaseApp.getToken(), poster_id };
      const poster = await askFor(UserPromotionPosterModel, 'user/promotion_poster', data, untold);
      // Unless another design has been asked for since: then this answer isn't shown.
      if (poster && poster_id === this.wanted) this.design = poster_id;
      // The old poster stays until the next one can be seen.
      if (this.value && poster?.img_url)
        await Object.assign(new Image(), { src: poster.img_url })
          .decode()
          .catch(() => {});
      return poster;
    });
  }

  /** Asks for the poster in the next design, or with -1 in the one before; after the last comes the first. */
  async turn(way: 1 | -1) {
    const designs = this.value?.list ?? [];
    const place = designs.findIndex(({ poster_id }) => poster_id === this.design) + way;
    const next = designs[place] ?? designs.at(way > 0 ? 0 : -1);
    if (next?.poster_id === undefined) return;
    this.wanted = next.poster_id;
    await this.reload();
  }
}
