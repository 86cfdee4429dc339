import { Component } from 'preact';
import { afterPaint } from './afterPaint';
import { dropInputFocus, keepInputFocus } from './inputFocus';
import { type PageStack, pageStack } from './pageStack';
import { Spinner } from './Spinner';
import { guardTaps, screenChanged } from './taps';
import { RouteContext } from './view';

/** Shows the page stack, and fills the nearest positioned ancestor. */
export class PageStackView extends Component {
  private top = pageStack.top;

  override componentWillMount() {
    pageStack.frame = this;
    guardTaps();
    // Safari applies `:active` styles only if the document has a touch listener.
    document.addEventListener('touchstart', () => {}, { passive: true });
  }

  override componentDidMount() {
    afterPaint(() => pageStack.stepsAhead());
  }

  override componentDidUpdate() {
    const top = pageStack.top;
    if (top !== this.top) screenChanged();
    this.top = top;
  }

  override render() {
    return (
      <>
        {pageStack.drawn.map((entry) => (
          <RouteView key={entry.route} {...entry} />
        ))}
        {pageStack.isWaiting && <WaitingSign />}
      </>
    );
  }
}

/** The spinner that is shown while the code of the next page loads. The current page can still be used. */
const WaitingSign = () => (
  <div
    data-coming
    class="pointer-events-none absolute inset-0 flex items-center justify-center animate-[late_150ms_200ms_backwards]"
  >
    <div class="rounded-lg bg-black/60 p-3 text-white">
      <Spinner class="size-6" />
    </div>
  </div>
);

/** Ignores taps on a page that is being replaced, except on its back button. */
function onlyLeadBack(event: MouseEvent) {
  event.stopPropagation();
  if ((event.target as Element).closest('[data-back]')) pageStack.back();
}

type RouteViewProps = PageStack['drawn'][number];

class RouteView extends Component<RouteViewProps> {
  private element!: HTMLElement;

  override componentDidMount() {
    const { route } = this.props;
    if (route.phase === 'entering') pageStack.enter(route, this.element);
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

  // Pages covered by another page are hidden with `visibility`, because `display: none` would reset their scroll
  // positions.
  override render({ route, hidden, inert, isReplaced }: RouteViewProps) {
    return (
      <div
        ref={(element) => {
          if (element) this.element = element;
        }}
        data-route={route.name ?? ''}
        data-replaced={isReplaced || undefined}
        inert={inert}
        onMouseDown={keepInputFocus}
        onClickCapture={isReplaced ? onlyLeadBack : undefined}
        onClick={dropInputFocus}
        // Without `isolate`, elements with a z-index could cover a dialog that is open over their page.
        class={`absolute inset-0 isolate overflow-hidden ${hidden ? 'invisible' : ''}`}
      >
        <RouteContext.Provider value={route}>{route.view}</RouteContext.Provider>
      </div>
    );
  }
}
