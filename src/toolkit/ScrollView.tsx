import { Component, type ComponentChildren, createContext } from 'preact';
import { followPulls } from './pulling';
import { type ScrollAxis, ScrollController } from './ScrollController';
import { type ScrollNotice, ScrollNotices } from './ScrollNotices';

interface ScrollViewProps {
  controller?: ScrollController;
  /**
   * Called when this list or a list inside it starts moving, changes direction or comes to rest. Return true to keep
   * the lists around this list from being notified.
   */
  onNotice?: (notice: ScrollNotice) => unknown;
  axis?: ScrollAxis;
  /** Whether the list can be pulled past its ends; true by default. */
  pull?: boolean;
  /** Classes of the outer box, which doesn't scroll. */
  class?: string;
  children?: ComponentChildren;
}

/**
 * A scrolling box. It uses the browser's own scrolling, and can also be pulled past both ends. A vertical box can be
 * pulled even if its content is too short to scroll.
 */
export function ScrollView(props: ScrollViewProps) {
  // A new controller gets a new list, because the old list would keep its scroll position.
  return <Scroller key={props.controller ?? 'own'} {...props} />;
}

/** @internal */
export class Scroller extends Component<ScrollViewProps> {
  readonly controller = this.props.controller ?? new ScrollController();
  element!: HTMLElement;
  private release?: () => void;

  override componentDidMount() {
    const { controller, element: scroller } = this;
    const { axis = 'y' } = this.props;
    const stopPulls = followPulls(scroller, controller, axis, () => this.props.pull !== false);
    const notices = new ScrollNotices(controller, (notice) =>
      scroller.dispatchEvent(new CustomEvent('scrollnotice', { detail: notice, bubbles: true })),
    );
    // The controller is attached last, because the code above reads the scroll position. An attached controller reads
    // it from the element, which would force a layout.
    controller.attach(scroller, axis);
    scroller.parentElement!.addEventListener('scrollnotice', (event) => {
      if (this.props.onNotice?.((event as CustomEvent<ScrollNotice>).detail) === true)
        event.stopPropagation();
    });
    this.release = () => {
      stopPulls();
      notices.end();
      controller.detach(scroller);
    };
  }

  override componentWillUnmount() {
    this.release?.();
  }

  override render({ axis = 'y', class: place = '', children }: ScrollViewProps) {
    // A horizontal list has only `overscroll-x-none`, so that vertical swipes on it scroll the list around it.
    const ways =
      axis === 'y'
        ? 'overflow-x-hidden overflow-y-auto overscroll-none'
        : 'flex overflow-x-auto overflow-y-hidden overscroll-x-none *:shrink-0';
    // When the shopper pulls the list, the whole inner box moves, because moving only its content would change the
    // scroll length.
    return (
      <div class={`relative flex min-h-0 flex-col overflow-hidden ${place}`}>
        <div
          ref={(element) => {
            if (element) this.element = element;
          }}
          class={`min-h-0 grow [scrollbar-width:none] ${ways}`}
        >
          <ScrollContext.Provider value={this}>{children}</ScrollContext.Provider>
        </div>
      </div>
    );
  }
}

/** @internal The scrolling list around a view. */
export const ScrollContext = createContext<Scroller | undefined>(undefined);

/** Calls `onChange` whenever the surrounding list scrolls. Renders nothing. */
export class FollowScroll extends Component<{ onChange: (scroll: ScrollController) => void }> {
  static override contextType = ScrollContext;
  private release?: () => void;

  override componentDidMount() {
    const scroll = (this.context as Scroller).controller;
    this.release = scroll.listen(() => this.props.onChange(scroll));
  }

  override componentWillUnmount() {
    this.release?.();
  }

  override render() {
    return null;
  }
}
