import type { ComponentChildren } from 'preact';
import { Dots } from './Dots';
import type { Release } from './Lifetime';
import { PageRow } from './PageRow';
import { calm } from './transitions';
import { ViewState, view } from './view';

export interface CarouselProps {
  count: number;
  item: (index: number) => ComponentChildren;
  /** Index of the item that is shown first. If the index changes later, the carousel jumps to that item. */
  index?: number;
  /** Whether the carousel wraps around at both ends. True by default. */
  loop?: boolean;
  /**
   * Time (ms) after which the next item appears automatically. If no interval is set, the carousel doesn't move by
   * itself. The automatic movement pauses while the shopper touches the carousel. In a draggable carousel, it also
   * pauses while the carousel has the keyboard focus, or if the phone is set to reduced motion. Other carousels keep
   * moving, because the shopper has no other way to see the next item.
   */
  interval?: number;
  axis?: 'x' | 'y';
  draggable?: boolean;
  /** Colours of the dots that show which item is the current one. By default, there are no dots. */
  dots?: { activeColor: string; color: string };
  onIndexChanged?: (index: number) => void;
  /** Classes that set the carousel's size. */
  class?: string;
}

export const Carousel = view(() => new CarouselState());

class CarouselState extends ViewState<CarouselProps> {
  /**
   * Index of the current item. If the carousel wraps around, the index continues beyond both ends: `count` is the first
   * item again, and -1 is the last item. `shown` converts it to an index between 0 and `count - 1`.
   */
  private place = 0;
  private rowKey = 0;
  private timer?: Release;
  private held = false;
  private box: HTMLElement | null = null;

  private get loops() {
    return this.props.loop ?? true;
  }

  private get shown() {
    return this.itemAt(this.place);
  }

  private get firstPlace() {
    const { index = 0, count } = this.props;
    return count ? this.itemAt(index) : 0;
  }

  private itemAt(place: number) {
    const { count } = this.props;
    return ((place % count) + count) % count;
  }

  override initState() {
    this.place = this.firstPlace;
  }

  override didMount() {
    this.startTimer();
  }

  override didUpdate(before: CarouselProps) {
    const { count, index = 0, interval } = this.props;
    const otherItems = count !== before.count || this.loops !== (before.loop ?? true);
    if (otherItems || (index !== (before.index ?? 0) && index !== this.shown)) {
      this.setState(() => {
        this.place = this.firstPlace;
        this.rowKey++;
      });
      this.startTimer();
    } else if (interval !== before.interval) {
      this.startTimer();
    }
  }

  private startTimer() {
    this.timer?.();
    const { interval } = this.props;
    this.timer = interval ? this.every(interval, () => this.advance()) : undefined;
  }

  private advance() {
    const { draggable = true } = this.props;
    const still = draggable && (calm() || this.box?.contains(document.querySelector(':focus-visible')));
    if (!still) this.turn(this.place + 1);
  }

  private turn(place: number) {
    const { count, onIndexChanged } = this.props;
    if (count === 0 || (!this.loops && place >= count)) return;
    this.setState(() => (this.place = place));
    onIndexChanged?.(this.shown);
  }

  /**
   * Loads the pictures of the items next to the current one. The browser would only load them once they come into view,
   * so the shopper would see placeholders first.
   */
  private loadNeighbours() {
    for (const image of this.box?.querySelectorAll('img') ?? []) image.loading = 'eager';
  }

  build() {
    const { count, item, axis, draggable = true, dots, class: names } = this.props;
    return (
      <div
        ref={(box) => {
          this.box = box;
        }}
        // The neighbours wait until the first picture has loaded.
        onLoadCapture={() => this.loadNeighbours()}
        class={`relative ${names ?? 'h-full'}`}
      >
        {count > 0 && (
          <PageRow
            key={this.rowKey}
            index={this.place}
            first={this.loops ? Number.NEGATIVE_INFINITY : 0}
            last={this.loops ? Number.POSITIVE_INFINITY : count - 1}
            page={(place) => item(this.itemAt(place))}
            axis={axis}
            locked={!draggable}
            ahead
            label={draggable && count > 1 ? `${this.shown + 1} / ${count}` : undefined}
            // In older web views, `h-full` has no effect if the parent's height comes from `aspect-ratio`.
            class="absolute inset-0"
            onGrab={() => {
              this.held = true;
              this.timer?.();
            }}
            onTurn={(place) => this.turn(place)}
            onRest={() => {
              if (this.held) this.startTimer();
              this.held = false;
              this.loadNeighbours();
            }}
          />
        )}
        {dots && (
          <div class="pointer-events-none absolute inset-x-0 bottom-[9px]">
            <Dots count={count} index={this.shown} {...dots} />
          </div>
        )}
      </div>
    );
  }
}
