import { askFor, withoutToast } from '@/common/ask';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import type { Id } from '@/models/json';
import { Loaded } from '@/toolkit/Loaded';
import { UserPromotionPosterModel } from './inviteAnswers';

/** The shopper's invitation poster, which is available in several designs. */
export class Posters extends Loaded<UserPromotionPosterModel> {
  /** Id of the design to load. If the id is 0, the mall chooses a design. */
  private wanted: Id = 0;
  /** Id of the design in the latest response, or 0 if the mall chose it. Its picture may still be loading. */
  private design: Id = 0;

  constructor() {
    super(async () => {
      const { wanted: poster_id } = this;
      const data = { token: ZelvoBaseApp.getToken(), poster_id };
      const poster = await askFor(UserPromotionPosterModel, 'user/promotion_poster', data, withoutToast);
      // Don't store the id if the shopper has switched to another design in the meantime.
      if (poster && poster_id === this.wanted) this.design = poster_id;
      // Keep the old poster on the screen until the new picture has loaded.
      if (this.value && poster?.img_url)
        await Object.assign(new Image(), { src: poster.img_url })
          .decode()
          .catch(() => {});
      return poster;
    });
  }

  /** Switches to the next design (1) or the previous one (-1). The last design is followed by the first. */
  async turn(way: 1 | -1) {
    const designs = this.value?.list ?? [];
    const place = designs.findIndex(({ poster_id }) => poster_id === this.design) + way;
    const next = designs[place] ?? designs.at(way > 0 ? 0 : -1);
    if (next?.poster_id === undefined) return;
    this.wanted = next.poster_id;
    await this.reload();
  }
}
