import { Component, type ComponentChildren } from 'preact';
import { onDrag } from './drag';
import { glide, halt } from './glide';

interface PageRowProps {
  /** Index of the current page. A swipe only calls `onTurn`; the parent component must then pass the new index. */
  index: number;
  first: number;
  last: number;
  page: (index: number) => ComponentChildren;
  axis?: 'x' | 'y';
  locked?: boolean;
  /** Whether the row jumps to a new index without an animation. */
  still?: boolean;
  /** Whether pages that have been shown stay mounted when they leave the screen. */
  keep?: boolean;
  /** Whether both neighbours of the current page are mounted in advance. */
  ahead?: boolean;
  /** A name for screen readers. If it is set, the row is also focusable, and the arrow keys turn its pages. */
  label?: string;
  role?: 'tabpanel';
  class?: string;
  /** Called when a finger touches the row. */
  onGrab?: () => void;
  onTurn: (index: number) => void;
  /** Called when the row has stopped moving, or when a touch ends without moving the row. */
  onRest?: () => void;
}

interface PageRowState {
  index: number;
  /** The page that the row is moving away from. */
  from?: number;
  /** The neighbouring page that a drag is bringing into view. */
  peek?: number;
}

/** Speed (px per ms) above which even a short swipe turns the page. */
const flick = 0.2;

/**
 * A row of pages that the shopper swipes through. The current page is always at offset 0, and a page that is moving in
 * or out is placed right next to it. So a jump to a distant page doesn't show the pages in between. A row at rest has
 * no CSS transform, because `position: fixed` doesn't work inside transformed elements.
 */
export class PageRow extends Component<PageRowProps, PageRowState> {
  private box!: HTMLElement;
  private track: HTMLElement | null = null;
  private release?: () => void;
  private grabbedAt?: number;
  private offset = 0;
  private gliding = false;
  private seen = new Set<number>();

  override state: PageRowState = { index: this.props.index };

  static override getDerivedStateFromProps({ index, still }: PageRowProps, state: PageRowState) {
    if (index === state.index) return null;
    return { index, from: still ? undefined : state.index, peek: undefined };
  }

  override componentDidMount() {
    if (this.props.keep) this.seen.add(this.state.index);
    const along = (x: number, y: number) => (this.props.axis === 'y' ? y : x);
    this.release = onDrag(this.box, {
      down: () => {
        if (this.gliding) this.stop();
        this.props.onGrab?.();
      },
      accepts: (dx, dy) => {
        const { locked, first, last } = this.props;
        return !locked && first < last && Math.abs(along(dx, dy)) > Math.abs(along(dy, dx));
      },
      start: () => {
        this.grabbedAt = this.stop();
        this.setState({ from: undefined });
        this.follow(0);
      },
      move: (dx, dy) => this.follow(along(dx, dy)),
      end: (speedX, speedY) => this.letGo(along(speedX, speedY)),
      leave: () => (this.gliding ? this.settle() : this.props.onRest?.()),
    });
  }

  override componentWillUnmount() {
    this.release?.();
  }

  override componentDidUpdate(_: PageRowProps, before: PageRowState) {
    const { index, peek } = this.state;
    if (this.props.keep) this.seen.add(before.index).add(peek ?? index);
    for (const one of this.seen) if (!this.has(one)) this.seen.delete(one);
    const way = index - before.index;
    if (way === 0) return;
    this.grabbedAt = undefined;
    // The new page has taken the place of the old one. To avoid a visible jump, the track is first moved by one page,
    // and then glides back.
    const place = this.stop() + Math.sign(way) * this.size;
    this.place(this.props.still ? 0 : place);
    this.settle();
  }

  private get size() {
    return this.props.axis === 'y' ? this.box.clientHeight : this.box.clientWidth;
  }

  private stop() {
    const place = halt(this.track!);
    return this.props.axis === 'y' ? place.m42 : place.m41;
  }

  private place(offset: number) {
    this.offset = offset;
    this.track!.style.transform = offset
      ? `translate${this.props.axis === 'y' ? 'Y' : 'X'}(${offset}px)`
      : '';
  }

  private has(index: number) {
    return index >= this.props.first && index <= this.props.last;
  }

  private follow(way: number) {
    if (this.grabbedAt === undefined) return;
    const { index, peek } = this.state;
    const { size } = this;
    const offset = Math.max(-size, Math.min(size, this.grabbedAt + way));
    const neighbour = index - Math.sign(offset);
    this.place(this.has(neighbour) ? offset : offset / 3);
    if (neighbour !== peek && neighbour !== index && this.has(neighbour)) {
      this.setState({ peek: neighbour });
    }
  }

  private letGo(speed: number) {
    if (this.grabbedAt === undefined) return;
    this.grabbedAt = undefined;
    const { offset } = this;
    const flung = Math.abs(speed) > flick;
    const turns = flung ? speed * offset > 0 : Math.abs(offset) > this.size / 2;
    const target = this.state.index - Math.sign(offset);
    if (turns && this.has(target)) this.props.onTurn(target);
    else this.settle();
  }

  private turnByKey = (event: KeyboardEvent) => {
    const [back, on] = this.props.axis === 'y' ? ['ArrowUp', 'ArrowDown'] : ['ArrowLeft', 'ArrowRight'];
    const way = event.key === on ? 1 : event.key === back ? -1 : 0;
    if (!way || !this.has(this.state.index + way)) return;
    event.preventDefault();
    event.stopPropagation();
    // The focus moves to the row, because the focused element might be on the old page, which becomes inert.
    this.box.focus({ preventScroll: true });
    this.props.onTurn(this.state.index + way);
  };

  private async settle() {
    this.gliding = true;
    const rested = await glide(this.track!, '');
    if (!rested || !this.track) return;
    this.gliding = false;
    this.offset = 0;
    this.setState({ from: undefined, peek: undefined });
    this.props.onRest?.();
  }

  override render() {
    const { page, axis, locked, ahead, label, role, class: names } = this.props;
    const { index, from, peek } = this.state;
    const inSight = [from, peek, ...(ahead ? [index - 1, index + 1] : [])];
    const built = new Set([index, ...inSight, ...this.seen]);
    const edge = axis === 'y' ? 'top' : 'left';
    // Lists inside the row need the same `touch-action`. Otherwise, a swipe on a list that is still scrolling would
    // move the list instead of the row.
    const touch = axis === 'y' ? 'touch-pan-x' : 'touch-pan-y [&_.overflow-y-auto]:touch-pan-y';
    return (
      <div
        ref={(box) => {
          if (box) this.box = box;
        }}
        class={`default:relative overflow-clip ${locked ? '' : touch} ${names ?? ''}`}
        {...(label && { role: 'group', 'aria-label': label, tabIndex: 0, onKeyDown: this.turnByKey })}
      >
        <div
          ref={(track) => {
            this.track = track;
          }}
          class="absolute inset-0"
        >
          {[...built]
            .filter((one) => one !== undefined && this.has(one))
            .sort((a, b) => a! - b!)
            .map((one) => (
              <div
                key={one}
                role={role}
                inert={one !== index}
                class="absolute top-0 left-0 size-full"
                style={{
                  [edge]: `${inSight.includes(one) ? Math.sign(one! - index) * 100 : 0}%`,
                  visibility: one === index || inSight.includes(one) ? undefined : 'hidden',
                }}
              >
                {page(one!)}
              </div>
            ))}
        </div>
      </div>
    );
  }
}
