import { Listenable } from './Notifier';
import { calm } from './transitions';

export type ScrollAxis = 'x' | 'y';

/** Stiffness (per ms) of the spring that moves a list back after the shopper has pulled it past its end. */
const stiffness = 0.014;

/**
 * Reads and sets the scroll position of a `ScrollView`. Listeners are called whenever the position changes. Create the
 * controller once, in the page's state, because a new controller makes the list start from the top again.
 */
export class ScrollController extends Listenable {
  private scroller?: HTMLElement;
  private axis: ScrollAxis = 'y';
  private frame = 0;
  private pulledBy = 0;
  private restsAt = 0;
  /** @internal True while a finger or the mouse wheel scrolls the list. */
  held = false;
  /** @internal True while a finger touches the list. Springing back now would make a tap miss its row. */
  touched = false;
  /** @internal True if the list was last moved by the shopper, not by the page's code. */
  byUser = false;

  /** @param start Scroll offset (px) when the list first appears. */
  constructor(private start = 0) {
    super();
  }

  /** Scroll offset (px). Below 0 or above `maxOffset` while the list is pulled past its start or its end. */
  get offset(): number {
    return this.position + this.pulledBy;
  }

  get maxOffset(): number {
    const { scroller } = this;
    if (!scroller) return 0;
    return this.axis === 'y'
      ? scroller.scrollHeight - scroller.clientHeight
      : scroller.scrollWidth - scroller.clientWidth;
  }

  /** Length (px) of the visible part of the list. */
  get viewport(): number {
    return (this.axis === 'y' ? this.scroller?.clientHeight : this.scroller?.clientWidth) ?? 0;
  }

  jumpTo(offset: number) {
    this.stop();
    this.byUser = false;
    this.place(offset);
    this.settle();
  }

  /** Scrolls smoothly to `offset` within `ms` milliseconds. A touch stops the movement. */
  animateTo(offset: number, ms = 300) {
    this.byUser = false;
    const from = this.position;
    const way = Math.min(Math.max(offset, 0), this.maxOffset) - from;
    this.animate((passed) => {
      const part = calm() ? 1 : Math.min(passed / ms, 1);
      this.place(from + way * (1 - (1 - part) ** 3));
      return part < 1;
    });
  }

  /** @internal The browser's own scroll offset (px), which is never out of bounds. */
  get position(): number {
    const { scroller } = this;
    if (!scroller) return this.start;
    return this.axis === 'y' ? scroller.scrollTop : scroller.scrollLeft;
  }

  /** @internal How far (px) the list is pulled past its start (below 0) or its end (above 0). */
  get pulled(): number {
    return this.pulledBy;
  }

  set pulled(by: number) {
    if (by === this.pulledBy || !this.scroller) return;
    this.pulledBy = by;
    this.scroller.style.transform = by ? `translate${this.axis.toUpperCase()}(${-by}px)` : '';
    this.changed();
  }

  /** @internal The value that `pulled` returns to when the shopper lets go: 0, unless a refresh indicator is open. */
  get restOffset(): number {
    return this.restsAt;
  }

  set restOffset(by: number) {
    if (by === this.restsAt) return;
    this.restsAt = by;
    if (!this.held) this.settle();
  }

  /** @internal */
  hold() {
    this.stop();
    this.held = this.byUser = true;
    this.changed();
  }

  /** @internal */
  release() {
    this.held = false;
    this.changed();
    this.settle();
  }

  /** @internal Springs back to `restOffset`. `speed` (px per ms) is the scroll speed at which the list hit its end. */
  settle(speed = 0) {
    const from = this.pulled - this.restOffset;
    if (this.touched || (!from && !speed)) return;
    this.animate((passed) => {
      const left = (from + (speed + from * stiffness) * passed) * Math.exp(-stiffness * passed);
      const moving = !calm() && (passed < 100 || Math.abs(left) > 0.5);
      this.pulled = moving ? this.restOffset + left : this.restOffset;
      return moving;
    });
  }

  /** @internal */
  stop() {
    cancelAnimationFrame(this.frame);
  }

  /** @internal */
  attach(scroller: HTMLElement, axis: ScrollAxis) {
    this.scroller = scroller;
    this.axis = axis;
    if (this.start) this.place(this.start);
  }

  /** @internal */
  detach(scroller: HTMLElement) {
    // When one view replaces another, the new view can attach before the old view detaches.
    if (this.scroller !== scroller) return;
    this.stop();
    this.scroller = undefined;
    this.start = this.pulledBy = this.restsAt = 0;
    this.held = this.touched = this.byUser = false;
  }

  private place(offset: number) {
    this.start = offset;
    this.scroller?.scrollTo(this.axis === 'y' ? { top: offset } : { left: offset });
  }

  private animate(draw: (passed: number) => boolean) {
    this.stop();
    const begin = performance.now();
    const step = (now: number) => {
      if (draw(Math.max(now - begin, 0))) this.frame = requestAnimationFrame(step);
    };
    this.frame = requestAnimationFrame(step);
  }
}
