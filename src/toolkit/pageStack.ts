import { type ComponentChild, cloneElement, type VNode } from 'preact';
import { fetchedView, fetchView } from './lazyView';
import { Notifier } from './Notifier';
import type { PageStackView } from './PageStackView';
import { Route, type RouteOptions } from './Route';
import { countBackKey, tapCount } from './taps';
import { playTransition } from './transitions';
import { routeAtWork, startState } from './view';

export type { Route, RouteOptions };

/** A page that will appear when its code is loaded. */
interface Coming {
  route: Route;
  /** The new page replaces these pages and dialogs, and everything above them. */
  replaced: Route[];
  /** The value of `tapCount()` when the page was opened. */
  taps: number;
  /** The page, tab or dialog from which the page was opened. */
  from?: Route;
}

const shownIn = (route?: Route): Route | undefined => (route?.tab ? shownIn(route.tab()) : route);

export class PageStack {
  /** All pages and dialogs from bottom to top, including those that are still moving off the screen. */
  private routes: Route[] = [];
  /**
   * The page whose code is being loaded. Meanwhile, the shopper can still use the current page. If they open another
   * page from there, the loading page is cancelled.
   */
  private coming?: Coming;
  /** @internal The view that renders this stack, once it is mounted. */
  frame?: PageStackView;
  /** The value of `tapCount()` when the only remaining page was closed. */
  private leftAt?: number;
  /** The visible page, even if dialogs are open over it. */
  readonly topPage = new Notifier<Route | undefined>(undefined);
  /** Called when the only remaining page closes. The page stays visible until the app takes the screen back. */
  onLastClosed: () => void = () => {};
  /**
   * Returns the view that is shown instead of a page that couldn't be loaded or rendered. `again` loads the page again,
   * and rejects if that fails.
   */
  errorView: (error: unknown, again: () => Promise<void>) => ComponentChild = () => null;

  get open() {
    return this.routes.filter((route) => route.isOpen);
  }

  /** The topmost open page or dialog. */
  get top() {
    return this.open.at(-1);
  }

  /** The page, tab or dialog whose event handler or timer is running. If there is none, the topmost page or dialog. */
  get here() {
    return routeAtWork() ?? shownIn(this.top);
  }

  /** The visible page or, if it has tabs, the selected tab. */
  get seenPlace() {
    return shownIn(this.topPage.value);
  }

  /** The visible page and the dialogs over it. */
  get seen() {
    const { open } = this;
    return open.slice(open.findLastIndex((route) => !route.options.overlay));
  }

  get canPop() {
    return this.open.length > 1;
  }

  /** @internal True after the only remaining page has closed, until the shopper taps again or presses back. */
  get isLeft() {
    return !this.canPop && this.leftAt === tapCount();
  }

  /** @internal */
  get isWaiting() {
    return !!this.coming;
  }

  /**
   * @internal True while the page opened by the latest tap is still loading. Meanwhile, code that was started by an
   * earlier tap must not open anything.
   */
  get isAwaited() {
    return this.coming?.taps === tapCount();
  }

  /** @internal The open pages and dialogs that will close when the loading page appears. */
  get replaced() {
    return this.from(this.coming?.replaced);
  }

  /** Returns the lowest page or dialog in `routes` that is still open, and everything above it. */
  private from(routes: Route[] = []) {
    const { open } = this;
    const lowest = open.findIndex((route) => routes.includes(route));
    return lowest < 0 ? [] : open.slice(lowest);
  }

  push<R = unknown>(view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, []);
  }

  /** Opens a page in place of `old` and everything above it. */
  replace<R = unknown>(old: Route, view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, [old]);
  }

  /** Opens a page in place of all open pages and dialogs. */
  replaceAll<R = unknown>(view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, this.open);
  }

  private bring<R>(view: VNode, options: RouteOptions = {}, replaced: Route[]): Route<R> {
    (document.activeElement as HTMLElement | null)?.blur?.();
    const route = new Route<R>(this, view, options);
    const coming: Coming = { route: route as Route, replaced, taps: tapCount(), from: this.here };
    const fetching = fetchView(view);
    if (this.coming && (fetching || !options.overlay)) {
      // The page that is still loading is cancelled. The new page also replaces the pages that the cancelled one was
      // going to replace.
      coming.replaced = [...replaced, ...this.coming.replaced];
      this.giveUpComing();
    }
    if (fetching) {
      this.coming = coming;
      fetching
        .then(
          () => fetchedView(view),
          (error) => this.failure(coming.route, error),
        )
        .then((ready) => {
          if (this.coming !== coming) return;
          this.coming = undefined;
          this.show(coming, ready);
        });
      this.redraw();
    } else this.show(coming, fetchedView(view));
    return route;
  }

  private show({ route, replaced }: Coming, view: ComponentChild) {
    for (const old of this.from(replaced)) {
      old.phase = 'leaving';
      old.finish();
    }
    // The very first page appears without a transition.
    route.phase = this.routes.length ? 'entering' : 'open';
    route.view = view;
    this.routes.push(route);
    this.redraw();
    // At startup, the page sends its first requests before anything is rendered.
    if (!this.frame) this.start(route);
  }

  private start(route: Route) {
    try {
      startState(route.view, route);
    } catch (error) {
      route.view = this.failure(route, error);
    }
  }

  private giveUpComing(result?: unknown) {
    const route = this.coming?.route;
    this.coming = undefined;
    if (!route) return;
    route.phase = 'gone';
    route.finish(result);
  }

  /** @internal */
  failure(route: Route, error: unknown) {
    console.error(error);
    const view = route.view as VNode;
    return this.errorView(error, async () => {
      await fetchView(view);
      route.view = cloneElement(fetchedView(view) as VNode);
      this.redraw();
    });
  }

  /** Goes back to the topmost page with this name. Returns false if there is no such page. */
  backTo(name: string): boolean {
    const index = this.open.findLastIndex((route) => route.name === name);
    if (index >= 0) this.closeAbove(index);
    return index >= 0;
  }

  backToFirst() {
    this.closeAbove(0);
  }

  private closeAbove(index: number) {
    for (const route of this.open.slice(index + 1)) route.close();
  }

  /** Handles the phone's back key. */
  back() {
    const { top } = this;
    // If the module couldn't start, there is no page, but the shopper must still be able to leave.
    if (!top) this.onLastClosed();
    else if (this.coming) this.coming.route.close();
    else if (!top.backGuard?.()) top.close();
  }

  /** Listens for the back key. A web view reports it as a step back in the browser history. */
  takeBackKey(): () => void {
    const onStep = () => {
      countBackKey();
      this.stepsAhead();
      this.back();
    };
    this.stepsAhead(1);
    addEventListener('popstate', onStep);
    return () => removeEventListener('popstate', onStep);
  }

  /**
   * @internal Adds entries to the browser history, because each press of the back key uses up one. With no entry left,
   * pressing the key would leave the document. Five entries are enough even if the shopper presses the key several
   * times before the page reacts. At startup, only one entry is added, because adding entries takes time.
   */
  stepsAhead(steps = 5) {
    for (let step = (history.state?.ahead ?? 0) + 1; step <= steps; step++) {
      history.pushState({ ahead: step }, '');
    }
  }

  /** Sets the first page, unless another has replaced it. If the old page has the same class, its state is kept. */
  setHome(view: VNode, options?: RouteOptions) {
    const home = this.routes[0];
    if (!home) {
      this.push(view, { transition: 'none', ...options, name: 'home' });
    } else if (home.name === 'home') {
      home.view = fetchedView(view);
      home.options = { ...home.options, ...options };
      this.redraw();
    }
  }

  /** Redraws all pages after the theme or language has changed. If `user` has changed, they also lose their state. */
  rebuild(user?: string) {
    for (const route of this.routes) {
      if (typeof route.view === 'object' && route.view)
        route.view = cloneElement(route.view as VNode, { key: user });
    }
    this.redraw();
  }

  /**
   * @internal Called when another tab is selected. Cancels a page that was opened from the previous tab and is still
   * loading.
   */
  tabChanged() {
    if (this.coming?.from?.isSeen === false && !this.replaced.length) this.giveUpComing();
    this.frame?.forceUpdate();
    this.topPage.changed(this.topPage.value);
  }

  /** @internal Closes a page or dialog. A page closes together with the dialogs over it. */
  close(route: Route, result: unknown) {
    const { open, coming, replaced } = this;
    if (route === coming?.route) {
      // If the loading page is going to replace all others, closing it means leaving the module, because there is no
      // page to go back to. Loading isn't cancelled, so the page can still appear before the app takes the screen back.
      if (replaced.length === open.length) return this.leaveLast();
      this.giveUpComing(result);
      // Also close the pages that this one was about to replace, as if it had already appeared.
      return this.takeAway(replaced);
    }
    if (!route.isOpen) return;
    let closing = [route];
    if (!route.options.overlay) {
      // A page that is being replaced stays visible until the new page appears.
      if (replaced.includes(route)) return route.finish(result);
      const place = open.indexOf(route);
      const next = open.findIndex((one, index) => index > place && !one.options.overlay);
      closing = open.slice(place, next < 0 ? undefined : next);
      // If the shopper leaves this page while a page opened from here is still loading, that page is cancelled.
      if (coming && next < 0 && tapCount() > coming.taps) this.giveUpComing();
    }
    if (closing.length < open.length) route.finish(result);
    else {
      closing.shift();
      // If the only remaining page has opened another page just before closing, it stays until the new page appears.
      if (this.coming) this.coming.replaced = open;
      else this.leaveLast();
    }
    this.takeAway(closing);
  }

  private leaveLast() {
    // After the shopper has left the module, the page's code can close the page again, for example when a request has
    // finished. `onLastClosed` must not be called a second time.
    if (this.leftAt === tapCount()) return;
    this.leftAt = tapCount();
    this.onLastClosed();
  }

  /**
   * Closes these pages and dialogs. If the top page or dialog of the stack is among them, the visible ones move off the
   * screen. All others disappear immediately.
   */
  private takeAway(closing: Route[]) {
    const moving = closing.includes(this.top!) ? this.seen : [];
    for (const one of closing) {
      one.phase = moving.includes(one) ? 'leaving' : 'gone';
      one.finish();
      // Code that still refers to this route must not keep its page in memory.
      if (one.phase === 'gone') one.view = undefined;
    }
    this.routes = this.routes.filter((one) => one.phase !== 'gone');
    this.redraw();
  }

  /** @internal */
  async enter(route: Route, element: HTMLElement) {
    await playTransition(route.options, 'in', element);
    if (route.phase !== 'entering') return;
    route.phase = 'open';
    // This page now covers the pages that it replaces, so they can be removed.
    const below = this.routes.slice(0, this.routes.indexOf(route));
    this.takeAway(below.filter((one) => !one.isOpen));
  }

  /** @internal */
  async leave(route: Route, element: HTMLElement) {
    await playTransition(route.options, 'out', element);
    if (route.phase === 'leaving') this.takeAway([route]);
  }

  private redraw() {
    const isSeeThrough = this.routes.some((route) => route.options.seeThrough);
    document.documentElement.toggleAttribute('data-see-through', isSeeThrough);
    this.topPage.value = this.seen[0];
    this.frame?.forceUpdate();
  }

  /** @internal All pages and dialogs from bottom to top, and how each of them is rendered. */
  get drawn() {
    const { routes, replaced, top } = this;
    const lowestSeen = routes.findLastIndex((route) => route.phase === 'open' && !route.options.overlay);
    const highestOpen = routes.indexOf(top!);
    return routes.map((route, index) => ({
      route,
      hidden: index < lowestSeen,
      inert: route !== top,
      isReplaced: replaced.includes(route),
      leaving: index > highestOpen,
    }));
  }
}

/** The module's page stack. Only tests create others. */
export const pageStack = new PageStack();
