import { Component, type ComponentChildren } from 'preact';
import { onDrag } from './drag';
import { glide, halt } from './glide';

interface PageRowProps {
  /** The page at rest; the owner changes it, also when a drag asks for another one. */
  index: number;
  first: number;
  last: number;
  page: (index: number) => ComponentChildren;
  axis?: 'x' | 'y';
  locked?: boolean;
  /** A new index shows at once, without movement. */
  still?: boolean;
  /** Pages that have been seen stay built while they are out of sight. */
  keep?: boolean;
  /** Both neighbours are built before they are needed. */
  ahead?: boolean;
  /** With a name for screen readers it takes the keyboard's focus, and arrow keys turn the pages. */
  label?: string;
  role?: 'tabpanel';
  class?: string;
  /** A finger is on it. */
  onGrab?: () => void;
  onTurn: (index: number) => void;
  /** No finger is on it, and it moves no more. */
  onRest?: () => void;
}

interface PageRowState {
  index: number;
  /** The page that the row is moving away from. */
  from?: number;
  /** The neighbour that the finger draws into sight. */
  peek?: number;
}

/** A flick faster than this (px per ms) turns the page however short it is. */
const flick = 0.2;

/**
 * Pages side by side, one in sight, that follow the finger and settle on one of them. The current page
 * stands at the origin and at most one stands on each side: a jump passes nothing on its way, and a page
 * at rest isn't inside a transform, which would bind its fixed children.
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
    // The pages have changed their places; the track makes up for it and glides home.
    this.place(this.props.still ? 0 : this.stop() + Math.sign(way) * this.size);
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
    // What has the focus on this page goes out of reach with it.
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
    // Each scrolling box has a touch-action of its own: without the rule, a list that still rolls would
    // take the swipe.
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
