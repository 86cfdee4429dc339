import { Listenable } from './Notifier';
import { calm } from './transitions';

export type ScrollAxis = 'x' | 'y';

/** How fast a pulled list springs back; per ms. */
const stiffness = 0.014;

/** Where a `ScrollView` stands: listeners hear every change of the offset. The page keeps it, so it outlives every redraw. */
export class ScrollController extends Listenable {
  private scroller?: HTMLElement;
  private axis: ScrollAxis = 'y';
  private frame = 0;
  private pulledBy = 0;
  private restsAt = 0;
  /** @internal A finger or the wheel is on the list. */
  held = false;
  /** @internal A finger rests on the list. Nothing may slide away under it, or it taps something else. */
  touched = false;
  /** @internal The user moved the list last, not the page. */
  byUser = false;

  /** @param start where the list stands when it appears. */
  constructor(private start = 0) {
    super();
  }

  /** Below 0 and beyond `maxOffset` while the list is pulled past its start or its end. */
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

  /** The length of the part that is seen. */
  get viewport(): number {
    return (this.axis === 'y' ? this.scroller?.clientHeight : this.scroller?.clientWidth) ?? 0;
  }

  jumpTo(offset: number) {
    this.stop();
    this.byUser = false;
    this.place(offset);
    this.settle();
  }

  /** Goes there in `ms`, unless a finger stops it. */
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

  /** @internal The offset that the browser knows: never out of bounds. */
  get position(): number {
    const { scroller } = this;
    if (!scroller) return this.start;
    return this.axis === 'y' ? scroller.scrollTop : scroller.scrollLeft;
  }

  /** @internal How far the list is pulled out of its bounds: below 0 at the start, above 0 at the end. */
  get pulled(): number {
    return this.pulledBy;
  }

  set pulled(by: number) {
    if (by === this.pulledBy || !this.scroller) return;
    this.pulledBy = by;
    this.scroller.style.transform = by ? `translate${this.axis.toUpperCase()}(${-by}px)` : '';
    this.changed();
  }

  /** @internal What `pulled` springs back to: a busy header keeps its room. */
  get rest(): number {
    return this.restsAt;
  }

  set rest(by: number) {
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

  /** @internal Springs back; `speed` (px per ms) is what a list brings along that rolls against its end. */
  settle(speed = 0) {
    const from = this.pulled - this.rest;
    if (this.touched || (!from && !speed)) return;
    this.animate((passed) => {
      const left = (from + (speed + from * stiffness) * passed) * Math.exp(-stiffness * passed);
      const moving = !calm() && (passed < 100 || Math.abs(left) > 0.5);
      this.pulled = moving ? this.rest + left : this.rest;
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
    // Where one view takes the place of another, the new one may be there before the old one goes.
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
