import { Component, type ComponentChild, type VNode } from 'preact';
import { afterPaint } from './afterPaint';
import { type BuiltLines, linesNear } from './linesNear';
import { FollowScroll, ScrollContext, type Scroller } from './ScrollView';

interface LazyRowsProps {
  count: number;
  /** Returns one element. It needs a key if rows can be added, removed or moved. */
  row: (index: number) => ComponentChild;
  /** How many rows are shown side by side, in a line as high as the highest of them. By default, a line is one row. */
  columns?: number;
  /** Sets the gaps and margins of a line. Only used with `columns`. */
  lineClass?: string;
  /** When this is replaced by another object, the list scrolls to its first row. */
  from?: object;
}

/** Number of lines in the first draw. More follow until the screen is full, and the rest once that has been painted. */
const atOnce = 4;

/** A list with at most this many lines is built as a whole and never measured. */
const few = 12;

/**
 * The rows of a long list. Only those near the screen are in the document; empty space takes the place of the others.
 * When rows above the screen change, the visible rows don't move. Some browsers ensure that themselves (scroll
 * anchoring), others don't, so it is turned off and done here.
 */
export class LazyRows extends Component<LazyRowsProps> {
  static override contextType = ScrollContext;
  /** True once the first lines are painted, or from the start if the list opens scrolled down and needs its length. */
  private isPainted = (this.context as Scroller).controller.position > 0;
  private built: BuiltLines = { first: 0, last: this.isPainted ? few : atOnce, above: 0 };
  /** Where each built line begins (px from the start of the content). The last entry is the end of the last line. */
  private places: { line: Element; at: number }[] = [];
  private offset = 0;
  /** Average height (px) of a line. */
  private length = 0;
  private start!: HTMLElement;
  private end!: HTMLElement;
  private sizes?: ResizeObserver;
  /** The built lines by their index, so that scrolling doesn't rebuild those that stay. */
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
    // After a jump, all lines are new, so there is none whose position must be kept.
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
    const { top, bottom, height } = element.getBoundingClientRect();
    const first = this.start.getBoundingClientRect().top;
    const above = this.start.previousElementSibling?.getBoundingClientRect();
    const covered = (above?.bottom ?? top) - first;
    if (covered > 0) {
      controller.jumpTo(controller.position - covered);
      return;
    }
    // Where the rows begin: at the top of a low strip above them, such as tabs, or at the bottom of a tall head.
    const strip = above && above.height < height / 3 ? above.top : first - 1;
    const room = bottom - first;
    // If that point is visible but hardly any row is, scrolls the rows up, unless the shopper is scrolling.
    if (strip < bottom && room < height / 3 && !controller.held)
      controller.animateTo(controller.position + height / 2 - room);
  }

  private keepPlace() {
    const { places, built, view, start, end } = this;
    const edge = places.findLastIndex(({ at }) => at <= this.offset);
    const kept = places.findIndex(({ line }, index) => index >= edge && line.isConnected && line !== end);
    if (edge >= 0 && kept >= 0) {
      // Puts empty space in place of removed lines before anything is measured: if the list became too short even for a
      // moment, the browser would change its scroll position.
      for (let index = 0; index < kept; index++)
        if (!places[index]!.line.isConnected) built.above += places[index + 1]!.at - places[index]!.at;
      start.style.height = `${built.above}px`;
      built.above -= this.placeOf(places[kept]!.line) - places[kept]!.at;
    }
    // There must be no empty space above the list's first line, but some above any other line. If the space has to
    // change for that, the scroll position changes with it, so that the visible rows don't move.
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
    // Also observes the elements around the lines: a head that grows moves the lines.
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
    // The list has become so short that none of the built lines exists any more.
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
