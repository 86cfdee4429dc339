import type { ScrollController } from './ScrollController';

export interface ScrollNotice {
  /** start: the list starts moving. turn: the finger changes direction. end: the list has come to rest. */
  kind: 'start' | 'turn' | 'end';
  /** True if the list is moved by the shopper, not by the page's code. */
  byUser: boolean;
  /** Length (px) of the content before and after the visible part. */
  before: number;
  after: number;
}

/** Time (ms) without movement after which a list is considered at rest. */
const restAfter = 120;

/** Reports when a list starts moving, changes direction and comes to rest. */
export class ScrollNotices {
  private moving?: { byUser: boolean; direction: number };
  private offset: number;
  private rest = 0;
  private release: () => void;

  constructor(
    private controller: ScrollController,
    private tell: (notice: ScrollNotice) => void,
  ) {
    this.offset = controller.offset;
    this.release = controller.listen(() => this.follow());
  }

  private follow() {
    const { held, byUser, offset } = this.controller;
    const direction = Math.sign(offset - this.offset);
    this.offset = offset;
    if (byUser !== this.moving?.byUser) {
      this.moving = { byUser, direction };
      this.send('start');
    } else if (held && direction && direction !== this.moving.direction) {
      const turned = this.moving.direction !== 0;
      this.moving.direction = direction;
      if (turned) this.send('turn');
    }
    clearTimeout(this.rest);
    if (!held) this.rest = window.setTimeout(() => this.stop(), restAfter);
  }

  private stop() {
    this.send('end');
    this.moving = undefined;
  }

  private send(kind: ScrollNotice['kind']) {
    const { position, maxOffset } = this.controller;
    const room = (px: number) => (px < 1 ? 0 : px);
    this.tell({
      kind,
      byUser: this.moving!.byUser,
      before: room(position),
      after: room(maxOffset - position),
    });
  }

  end() {
    clearTimeout(this.rest);
    this.release();
  }
}
