import { Component, type ComponentChildren, createContext } from 'preact';
import { followPulls } from './pulling';
import { type ScrollAxis, ScrollController } from './ScrollController';
import { type ScrollNotice, ScrollNotices } from './ScrollNotices';

interface ScrollViewProps {
  controller?: ScrollController;
  /** Hears this list and those inside it. True: the notice goes no further. */
  onNotice?: (notice: ScrollNotice) => unknown;
  axis?: ScrollAxis;
  /** False: the list stops dead at its ends. */
  pull?: boolean;
  /** Gives the list its place on the page; what it holds brings its own margins. */
  class?: string;
  children?: ComponentChildren;
}

/** Scrolls as the browser does, and can be pulled past both ends, also when everything fits. */
export function ScrollView(props: ScrollViewProps) {
  // Another controller is another list: it must not begin where the last one stood.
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
    // Last, because to ask a list that is attached for its offset lays the page out.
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
    // A strip leaves movements across it to the list around.
    const ways =
      axis === 'y'
        ? 'overflow-x-hidden overflow-y-auto overscroll-none'
        : 'flex overflow-x-auto overflow-y-hidden overscroll-x-none *:shrink-0';
    // The inner box moves as a whole when it is pulled: moving its content would change its length.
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

/** @internal The list in which a view stands. */
export const ScrollContext = createContext<Scroller | undefined>(undefined);

/** Stands inside a list and calls `onChange` with its controller on every change of the offset. */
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
