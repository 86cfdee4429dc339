import { Component, type ComponentChild, type VNode } from 'preact';
import { afterPaint } from './afterPaint';
import { type BuiltLines, linesNear } from './linesNear';
import { FollowScroll, ScrollContext, type Scroller } from './ScrollView';

interface LazyRowsProps {
  count: number;
  /** Returns the element for an item. The element needs a key if items can be added, removed or moved. */
  row: (index: number) => ComponentChild;
  /** Number of items in each line; 1 by default. */
  columns?: number;
  /** Classes that set the gaps and margins of each line of items. Only used with `columns`. */
  lineClass?: string;
  /** Pass a new object to make the list scroll to its first item. */
  from?: object;
}

/**
 * Number of lines that are rendered first. If they don't fill the screen, more lines are added immediately. Lines below
 * the screen are added after the first paint.
 */
const atOnce = 4;

/** A list is rendered as a whole, without measuring its lines, until it has more lines than this. */
const few = 12;

/**
 * The items of a long list. A line of the list contains one item, or several side by side. Only the lines near the
 * screen are in the document; empty space takes the place of the others. When lines above the screen change, the
 * visible lines don't move. Some browsers ensure this themselves (scroll anchoring). This class turns scroll anchoring
 * off, and keeps the lines in place in all browsers.
 */
export class LazyRows extends Component<LazyRowsProps> {
  static override contextType = ScrollContext;
  /**
   * True after the first paint. Before that, only enough lines to fill the screen are rendered, and the list doesn't
   * have its full height yet. If the surrounding `ScrollView` is already scrolled down when the list is mounted, this
   * is true from the start, because the list needs its full height to keep that scroll position.
   */
  private isPainted = (this.context as Scroller).controller.position > 0;
  private built: BuiltLines = { first: 0, last: this.isPainted ? few : atOnce, above: 0 };
  /** Offset (px) of each rendered line from the top of the content. The last entry is the end of the last line. */
  private places: { line: Element; at: number }[] = [];
  private offset = 0;
  /** Average height (px) of a line. */
  private length = 0;
  private start!: HTMLElement;
  private end!: HTMLElement;
  private sizes?: ResizeObserver;
  /** The rendered lines by index. They are cached, so that scrolling doesn't render them again. */
  private drawn = new Map<number, VNode>();
  private drawnFor?: LazyRowsProps;

  private get view() {
    return (this.context as Scroller).element;
  }

  private get count() {
    return Math.ceil(this.props.count / (this.props.columns ?? 1));
  }

  private get last() {
    return Math.min(this.built.last, this.count);
  }

  override componentDidMount() {
    this.settle();
  }

  override componentDidUpdate(before: LazyRowsProps) {
    this.settle();
    if (before.from !== this.props.from) this.showFirst();
  }

  override componentWillUnmount() {
    this.sizes?.disconnect();
  }

  private follow = () => {
    if (!this.places.length) return;
    this.offset = this.view.scrollTop;
    const built = { ...this.built, last: this.last };
    const places = this.places.map(({ at }) => at);
    const near = linesNear(built, places, this.count, this.offset, this.view.clientHeight);
    if (!near) return;
    // `linesNear` changes `above`, the height of the empty space above the rendered lines, only if the list has jumped
    // to a distant position. All lines are then new, so the old positions are no longer needed.
    if (near.above !== built.above) this.places = [];
    this.built = near;
    this.forceUpdate();
  };

  private settle() {
    if (!this.isPainted) {
      if (this.count > this.built.last) this.fillScreen();
      return;
    }
    if (!this.sizes && this.count <= few) return;
    this.sizes ??= this.watchSizes();
    this.keepPlace();
    const { controller } = this.context as Scroller;
    const { offset } = controller;
    // If rows have arrived while the list is pulled past its end, they fill the gap.
    if (controller.pulled > 0 && offset < controller.maxOffset) {
      controller.stop();
      controller.pulled = 0;
      this.view.scrollTop = offset;
    }
    this.follow();
  }

  private fillScreen() {
    const top = this.start.getBoundingClientRect().top;
    const bottom = this.end.getBoundingClientRect().top;
    const room = this.view.getBoundingClientRect().bottom - bottom;
    const { last } = this.built;
    if (room > 1) this.buildTo(last + Math.ceil((room / (bottom - top)) * last));
    else afterPaint(this.complete);
  }

  private complete = () => {
    if (this.isPainted) return;
    this.isPainted = true;
    this.buildTo(few);
  };

  private buildTo(last: number) {
    this.built = { ...this.built, last };
    this.forceUpdate();
  }

  private watchSizes() {
    this.view.style.overflowAnchor = 'none';
    return new ResizeObserver(() => {
      this.keepPlace();
      requestAnimationFrame(this.follow);
    });
  }

  private showFirst() {
    const { controller, element } = this.context as Scroller;
    // While the list is pulled past its end, a pinned tab bar is further down than at rest.
    controller.pulled = Math.min(controller.pulled, 0);
    const { top, bottom, height } = element.getBoundingClientRect();
    const first = this.start.getBoundingClientRect().top;
    const above = this.start.previousElementSibling?.getBoundingClientRect();
    const covered = (above?.bottom ?? top) - first;
    if (covered > 0) {
      controller.jumpTo(controller.position - covered);
      return;
    }
    // `strip` is the top edge of the first item or, if there is a small bar right above it (such as a tab bar), the top
    // edge of that bar.
    const strip = above && above.height < height / 3 ? above.top : first - 1;
    const room = bottom - first;
    // If the first item is near the bottom of the screen, the list scrolls until the item is in the middle, unless the
    // shopper is scrolling.
    if (strip < bottom && room < height / 3 && !controller.held)
      controller.animateTo(controller.position + height / 2 - room);
  }

  private keepPlace() {
    const { places, built, view, start, end } = this;
    const edge = places.findLastIndex(({ at }) => at <= this.offset);
    const kept = places.findIndex(({ line }, index) => index >= edge && line.isConnected && line !== end);
    if (edge >= 0 && kept >= 0) {
      // Removed lines are replaced by empty space before anything is measured. If the list were too short for a moment,
      // the browser would change its scroll position.
      for (let index = 0; index < kept; index++)
        if (!places[index]!.line.isConnected) built.above += places[index + 1]!.at - places[index]!.at;
      start.style.height = `${built.above}px`;
      built.above -= this.placeOf(places[kept]!.line) - places[kept]!.at;
    }
    // The empty space above the rendered lines replaces the lines before them. So its height must be 0 if the list's
    // first line is rendered, and more than 0 if it isn't. If the height has to be corrected, the list is scrolled by
    // the same distance, so that the visible lines don't move.
    const room = built.first === 0 ? 0 : built.above > 0 ? built.above : built.first * this.length;
    const rest = room - built.above;
    built.above = room;
    start.style.height = `${room}px`;
    if (Math.abs(rest) >= 1 && view.scrollTop > 0) view.scrollTop += rest;
    this.note();
    end.style.height = `${(this.count - this.last) * this.length}px`;
  }

  private placeOf(line: Element) {
    const { view } = this;
    return line.getBoundingClientRect().top - view.getBoundingClientRect().top + view.scrollTop;
  }

  private note() {
    this.places = [];
    // The other elements in the list are observed too, because the lines move when a header above them grows.
    for (const element of this.start.parentElement!.children)
      if (element !== this.start && element !== this.end) this.sizes!.observe(element);
    for (let line: Element = this.start; line !== this.end; ) {
      line = line.nextElementSibling!;
      this.places.push({ line, at: this.placeOf(line) });
    }
    const lines = this.places.length - 1;
    if (lines) this.length = (this.places[lines]!.at - this.places[0]!.at) / lines;
  }

  override render(props: LazyRowsProps) {
    if (props !== this.drawnFor) this.drawn.clear();
    this.drawnFor = props;
    // If the list has become so short that the rendered lines no longer exist, it starts again at its first line.
    if (this.built.first > 0 && this.built.first >= this.count) {
      this.built = { first: 0, last: few, above: 0 };
      this.places = [];
    }
    const drawn = new Map<number, VNode>();
    for (let index = this.built.first; index < this.last; index++)
      drawn.set(index, this.drawn.get(index) ?? this.drawLine(index));
    this.drawn = drawn;
    return (
      <>
        <div
          ref={(element) => {
            if (element) this.start = element;
          }}
        />
        {[...drawn.values()]}
        <div
          ref={(element) => {
            if (element) this.end = element;
          }}
        />
        <FollowScroll onChange={this.follow} />
      </>
    );
  }

  private drawLine(index: number) {
    const { count, columns, lineClass = '', row } = this.props;
    if (!columns) {
      const drawn = row(index);
      return <div key={(drawn as VNode | null)?.key ?? index}>{drawn}</div>;
    }
    const first = index * columns;
    return (
      <div
        key={index}
        class={`grid ${lineClass}`}
        style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}
      >
        {Array.from({ length: Math.min(columns, count - first) }, (_, column) => row(first + column))}
      </div>
    );
  }
}
