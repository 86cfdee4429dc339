import { Component, type ComponentChild, cloneElement, type VNode } from 'preact';
import { dropInputFocus, keepInputFocus } from './inputFocus';
import { fetchedView, fetchView } from './lazyView';
import { playTransition, type Transition } from './transitions';
import { RouteContext, startState } from './view';

export interface RouteOptions {
  /** Lets `backTo` find the entry. */
  name?: string;
  transition?: Transition;
  /** Dialogs, sheets and pop-ups leave what is below them in sight. */
  overlay?: boolean;
}

/** One entry of the stack: a page, a dialog, a sheet or a pop-up. Whoever holds it can close just this one. */
export class Route<R = unknown> {
  /** Settles when the entry closes, with what it was closed with. */
  readonly closed: Promise<R | undefined>;
  /** Asked by the system's back key. True: the key has been dealt with and the entry stays. */
  backGuard?: () => boolean;
  name?: string;
  /** @internal */ phase: 'loading' | 'entering' | 'open' | 'leaving' | 'gone' = 'loading';
  /** @internal */ finish!: (result?: R) => void;

  constructor(
    private stack: PageStack,
    /** @internal */ view: ComponentChild,
    /** @internal */ readonly options: RouteOptions,
  ) {
    this.view = view;
    this.name = options.name;
    this.closed = new Promise((resolve) => {
      this.finish = resolve;
    });
  }

  /** @internal */ view: ComponentChild;

  get isOpen() {
    return this.phase !== 'leaving' && this.phase !== 'gone';
  }

  get isOnTop() {
    return this.stack.open.at(-1) === this;
  }

  /** No other page covers this one; a dialog leaves it in sight. */
  get isSeen() {
    return this.stack.seen.includes(this as Route);
  }

  /** Settles when this page, covered now, is seen again; never when it closes before that. */
  get seenAgain(): Promise<void> {
    this.awaited ??= new Promise((resolve) => {
      this.seeAgain = resolve;
    });
    return this.awaited;
  }

  private awaited?: Promise<void>;
  private seeAgain?: () => void;

  /** @internal */
  nowSeen() {
    this.seeAgain?.();
    this.awaited = undefined;
    this.seeAgain = undefined;
  }

  /** Closes this entry wherever it stands; nothing when it is closed already. */
  close(result?: R) {
    this.stack.close(this as Route, result);
  }
}

export class PageStack {
  /** Bottom first; entries that are still moving out are among them. */
  private routes: Route[] = [];
  private frame?: PageStackView;
  /** Called when the last page is asked to close. That page stays until the host has taken over. */
  onLastClosed: () => void = () => {};
  /** Shown in place of a page that fails while it is loaded or drawn. */
  errorView: (error: unknown) => ComponentChild = () => null;

  get open() {
    return this.routes.filter((route) => route.isOpen);
  }

  /** The top page and the dialogs over it. */
  get seen() {
    const open = this.open;
    return open.slice(
      Math.max(
        0,
        open.findLastIndex((route) => !route.options.overlay),
      ),
    );
  }

  get canPop() {
    return this.open.length > 1;
  }

  push<R = unknown>(view: VNode, options: RouteOptions = {}): Route<R> {
    (document.activeElement as HTMLElement | null)?.blur?.();
    const route = new Route<R>(this, view, options);
    this.routes.push(route as Route);
    this.show(route as Route);
    return route;
  }

  /** The new page takes the place of `route`, which closes once it is covered. */
  replace<R = unknown>(route: Route, view: VNode, options?: RouteOptions): Route<R> {
    return this.pushOver([route], view, options);
  }

  /** The new page takes the place of everything, open dialogs included. */
  replaceAll<R = unknown>(view: VNode, options?: RouteOptions): Route<R> {
    return this.pushOver(this.open, view, options);
  }

  private pushOver<R>(old: Route[], view: VNode, options?: RouteOptions): Route<R> {
    const route = this.push<R>(view, options);
    for (const one of old) {
      if (!one.isOpen) continue;
      one.phase = 'leaving';
      one.finish();
    }
    return route;
  }

  /** Closes all that stands above the nearest entry of that name; false when there is none. */
  backTo(name: string): boolean {
    const open = this.open;
    const index = open.findLastIndex((route) => route.name === name);
    if (index < 0) return false;
    this.closeAbove(open, index);
    return true;
  }

  backToFirst() {
    this.closeAbove(this.open, 0);
  }

  private closeAbove(open: Route[], index: number) {
    for (const route of open.slice(index + 1)) route.close();
  }

  /** The system's back key. */
  back() {
    const top = this.open.at(-1);
    // Also a module that could not start can be left.
    if (!top) this.onLastClosed();
    else if (!top.backGuard?.()) top.close();
  }

  /**
   * A web view gives its back key as a step back in the history. One entry is kept ahead, so that the step
   * is always seen and never leaves the page.
   */
  takeBackKey(): () => void {
    const onStep = () => {
      history.pushState('ahead', '');
      this.back();
    };
    if (history.state !== 'ahead') history.pushState('ahead', '');
    addEventListener('popstate', onStep);
    return () => removeEventListener('popstate', onStep);
  }

  /** The page that the root chooses. Chosen again, a page of the same class keeps its state. */
  setHome(view: VNode) {
    const home = this.routes[0];
    if (home?.name === 'home') {
      // A page of another class may still have to be fetched; the old one stays until then.
      this.whenFetched(view, (ready) => {
        home.view = ready;
        this.redraw();
      });
    } else if (!home) {
      this.push(view, { name: 'home', transition: 'none' });
    }
  }

  /** Builds every page anew, each with its state: after a change of look or language. */
  rebuild() {
    for (const route of this.routes) {
      if (typeof route.view === 'object' && route.view) route.view = cloneElement(route.view as VNode);
    }
    this.redraw();
  }

  /** @internal */
  close(route: Route, result: unknown) {
    if (!route.isOpen) return;
    const open = this.open;
    if (open.length === 1) {
      this.onLastClosed();
      return;
    }
    const wasTop = open.at(-1) === route;
    const wasShown = route.phase !== 'loading';
    route.phase = 'leaving';
    route.finish(result);
    if (wasTop && wasShown) this.redraw();
    else this.remove(route);
  }

  private show(route: Route) {
    this.whenFetched(route.view, (ready) => {
      route.view = ready;
      // Before the stack itself is drawn, the first page can already ask for its data.
      if (!this.frame) this.start(route);
      // The very first page has nothing to move over.
      if (route.phase === 'loading') route.phase = this.routes.length === 1 ? 'open' : 'entering';
      this.redraw();
    });
    this.redraw();
  }

  private whenFetched(view: ComponentChild, then: (ready: ComponentChild) => void) {
    const fetching = fetchView(view);
    if (fetching) fetching.then(() => fetchedView(view), this.errorView).then(then);
    else then(fetchedView(view));
  }

  private start(route: Route) {
    try {
      startState(route.view, route);
    } catch (error) {
      console.error(error);
      route.view = this.errorView(error);
    }
  }

  private remove(route: Route) {
    route.phase = 'gone';
    this.routes = this.routes.filter((one) => one !== route);
    this.redraw();
  }

  /** @internal */
  async enter(route: Route, element: HTMLElement) {
    await playTransition(route.options, 'in', element);
    if (route.phase !== 'entering') return;
    route.phase = 'open';
    // What this page took the place of is covered now.
    const index = this.routes.indexOf(route);
    const replaced = this.routes.slice(0, index).filter((one) => one.phase === 'leaving');
    for (const one of replaced) one.phase = 'gone';
    this.routes = this.routes.filter((one) => one.phase !== 'gone');
    this.redraw();
  }

  /** @internal */
  async leave(route: Route, element: HTMLElement) {
    await playTransition(route.options, 'out', element);
    if (route.phase === 'leaving') this.remove(route);
  }

  /** @internal */
  attach(frame: PageStackView) {
    this.frame = frame;
  }

  private redraw() {
    for (const route of this.seen) route.nowSeen();
    this.frame?.forceUpdate();
  }

  /** @internal */
  draw() {
    const routes = this.routes.filter((route) => route.phase !== 'loading');
    const top = this.open.at(-1);
    const lowestSeen = routes.findLastIndex((route) => route.phase === 'open' && !route.options.overlay);
    return routes.map((route, index) => (
      <RouteView
        key={route}
        stack={this}
        route={route}
        hidden={index < lowestSeen}
        inert={route !== top}
        leaving={route.phase === 'leaving' && index === routes.length - 1}
      />
    ));
  }
}

/** The module's one stack. */
export const pageStack = new PageStack();

/** Draws a stack; it fills the positioned box in which it stands. */
export class PageStackView extends Component<{ stack?: PageStack }> {
  private get stack() {
    return this.props.stack ?? pageStack;
  }

  override componentWillMount() {
    this.stack.attach(this);
    // Safari shows the pressed look of a control only on pages that listen for touches.
    document.addEventListener('touchstart', () => {}, { passive: true });
  }

  override render() {
    return <>{this.stack.draw()}</>;
  }
}

interface RouteViewProps {
  stack: PageStack;
  route: Route;
  hidden: boolean;
  inert: boolean;
  leaving: boolean;
}

class RouteView extends Component<RouteViewProps> {
  private element!: HTMLElement;

  override componentDidMount() {
    const { stack, route } = this.props;
    if (route.phase === 'entering') stack.enter(route, this.element);
  }

  override componentDidUpdate(before: RouteViewProps) {
    const { stack, route, leaving } = this.props;
    if (leaving && !before.leaving) stack.leave(route, this.element);
  }

  override componentDidCatch(error: unknown) {
    console.error(error);
    this.props.route.view = this.props.stack.errorView(error);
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
      </div>
    );
  }
}
