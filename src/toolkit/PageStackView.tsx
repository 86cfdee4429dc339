import { Component, type CSSProperties } from 'preact';
import { dropInputFocus, keepInputFocus } from './inputFocus';
import { pageStack } from './pageStack';
import type { Route } from './Route';
import { Spinner } from './Spinner';
import { guardTaps, latestSpot, sameWish } from './taps';
import { RouteContext } from './view';

type Spot = ReturnType<typeof latestSpot>;

/** Draws the page stack; it fills the positioned box in which it stands. */
export class PageStackView extends Component<object, { spot?: Spot }> {
  private top?: Route;

  override componentWillMount() {
    pageStack.attach(this);
    guardTaps();
    // Safari shows the pressed look of a control only on pages that listen for touches.
    document.addEventListener('touchstart', () => {}, { passive: true });
  }

  override componentDidUpdate() {
    const top = pageStack.open.at(-1);
    if (top === this.top) return;
    this.top = top;
    const spot = latestSpot();
    this.setState({ spot });
    if (spot) wait(sameWish).then(() => this.state.spot === spot && this.setState({ spot: undefined }));
  }

  override render(_: object, { spot }: { spot?: Spot }) {
    return (
      <>
        {pageStack.drawn.map((entry) => (
          <RouteView key={entry.route} {...entry} />
        ))}
        {pageStack.isWaiting && <WaitingSign />}
        {/* Another tap there would hit what the first one has brought or laid bare. */}
        {spot && <Cover style={{ ...spot, borderRadius: '50%' }} />}
      </>
    );
  }
}

/** What lies under it takes no taps. */
const Cover = ({ style }: { style: CSSProperties }) => (
  <div data-cover class="absolute z-[2147483647]" style={style} onMouseDown={keepInputFocus} />
);

/** Something comes; what is there can still be used. */
const WaitingSign = () => (
  <div
    data-coming
    class="pointer-events-none absolute inset-0 flex items-center justify-center transition-opacity delay-200 starting:opacity-0"
  >
    <div class="rounded-lg bg-black/60 p-3 text-white">
      <Spinner class="size-6" />
    </div>
  </div>
);

/** So long (ms) nobody can have aimed at what has just appeared. */
const unseen = 300;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

interface RouteViewProps {
  route: Route;
  hidden: boolean;
  inert: boolean;
  leaving: boolean;
}

class RouteView extends Component<RouteViewProps, { isEntering: boolean }> {
  override state = { isEntering: this.props.route.phase === 'entering' };
  private element!: HTMLElement;

  override async componentDidMount() {
    if (!this.state.isEntering) return;
    await Promise.all([pageStack.enter(this.props.route, this.element), wait(unseen)]);
    this.setState({ isEntering: false });
  }

  override componentDidUpdate(before: RouteViewProps) {
    const { route, leaving } = this.props;
    if (leaving && !before.leaving) pageStack.leave(route, this.element);
  }

  override componentDidCatch(error: unknown) {
    const { route } = this.props;
    route.view = pageStack.failure(route, error);
    this.forceUpdate();
  }

  // Covered pages stay laid out, or they would lose their scroll offsets.
  override render({ route, hidden, inert }: RouteViewProps) {
    return (
      <div
        ref={(element) => {
          if (element) this.element = element;
        }}
        data-route={route.name ?? ''}
        inert={inert}
        onMouseDown={keepInputFocus}
        onClick={dropInputFocus}
        style={{
          position: 'absolute',
          inset: 0,
          overflow: 'hidden',
          // What a page raises above its own content stays below the dialogs over it.
          isolation: 'isolate',
          visibility: hidden ? 'hidden' : undefined,
        }}
      >
        <RouteContext.Provider value={route}>{route.view}</RouteContext.Provider>
        {this.state.isEntering && <Cover style={{ inset: 0 }} />}
      </div>
    );
  }
}
