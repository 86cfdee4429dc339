import type { ComponentChildren } from 'preact';
import { Dots } from './Dots';
import type { Release } from './Lifetime';
import { PageRow } from './PageRow';
import { calm } from './transitions';
import { ViewState, view } from './view';

export interface CarouselProps {
  count: number;
  item: (index: number) => ComponentChildren;
  /** The item shown first. A later change starts there anew, unless that item is shown already. */
  index?: number;
  /** After the last item comes the first one, in both directions. */
  loop?: boolean;
  /**
   * Milliseconds after which the next item comes by itself; without it, only the user moves them. They wait
   * while a finger or the keyboard is on them, and for everybody who wants less movement and can turn them.
   */
  interval?: number;
  axis?: 'x' | 'y';
  draggable?: boolean;
  /** Colours of the dots over the items; without them there are no dots. */
  dots?: { activeColor: string; color: string };
  onIndexChanged?: (index: number) => void;
  /** Gives the carousel its size. */
  class?: string;
}

export const Carousel = view(() => new CarouselState());

class CarouselState extends ViewState<CarouselProps> {
  /** Counts on past both ends while the items go round. */
  private place = 0;
  private starts = 0;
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
        this.starts++;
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

  build() {
    const { count, item, axis, draggable = true, dots, class: names } = this.props;
    return (
      <div
        ref={(box) => {
          this.box = box;
        }}
        class={`relative ${names ?? 'h-full'}`}
      >
        {count > 0 && (
          <PageRow
            key={this.starts}
            index={this.place}
            first={this.loops ? Number.NEGATIVE_INFINITY : 0}
            last={this.loops ? Number.POSITIVE_INFINITY : count - 1}
            page={(place) => item(this.itemAt(place))}
            axis={axis}
            locked={!draggable}
            ahead
            label={draggable && count > 1 ? `${this.shown + 1} / ${count}` : undefined}
            // Older web views know no height in percent where a box has its height from its proportions.
            class="absolute inset-0"
            onGrab={() => {
              this.held = true;
              this.timer?.();
            }}
            onTurn={(place) => this.turn(place)}
            onRest={() => {
              if (this.held) this.startTimer();
              this.held = false;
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
