import { type ComponentChild, cloneElement, type VNode } from 'preact';
import { fetchedView, fetchView } from './lazyView';
import { Notifier } from './Notifier';
import type { PageStackView } from './PageStackView';
import { Route, type RouteOptions } from './Route';
import { countBackKey, tapCount } from './taps';
import { playTransition } from './transitions';
import { routeAtWork, startState } from './view';

export type { Route, RouteOptions };

/** A page whose code is still being fetched. */
interface Coming {
  route: Route;
  /** What of these is still open closes when it is there, with all that lies above; until then it only leads back. */
  replaced: Route[];
  /** The shopper's taps before it was asked for, and where he was. */
  taps: number;
  from?: Route;
}

const shownIn = (route?: Route): Route | undefined => (route?.tab ? shownIn(route.tab()) : route);

export class PageStack {
  /** Bottom first; entries that are still moving out are among them. */
  private routes: Route[] = [];
  /** The pages that stay can be used until it is there, and whatever is opened meanwhile takes its place. */
  private coming?: Coming;
  /** @internal What draws it, once something does. */
  frame?: PageStackView;
  /** By the shopper's taps: when the last page was asked to close. */
  private leftAt?: number;
  /** The page that is seen, whether or not dialogs stand over it. */
  readonly topPage = new Notifier<Route | undefined>(undefined);
  /** Called when the last page is asked to close. That page stays until the host has taken over. */
  onLastClosed: () => void = () => {};
  /** Shown in place of a page that fails while it is fetched or drawn; `again` fails as long as that goes on. */
  errorView: (error: unknown, again: () => Promise<void>) => ComponentChild = () => null;

  get open() {
    return this.routes.filter((route) => route.isOpen);
  }

  /** The page or dialog that nothing covers. */
  get top() {
    return this.open.at(-1);
  }

  /** To this page, tab or dialog belongs what is asked for now: that of the view at work, else the one on top. */
  get here() {
    return routeAtWork() ?? shownIn(this.top);
  }

  /** The page that is seen; of one with tabs, the tab that shows. */
  get seenPlace() {
    return shownIn(this.topPage.value);
  }

  /** The top page and the dialogs over it. */
  get seen() {
    const { open } = this;
    return open.slice(open.findLastIndex((route) => !route.options.overlay));
  }

  get canPop() {
    return this.open.length > 1;
  }

  /** @internal The host is about to take over, unless the shopper goes on here. */
  get isLeft() {
    return !this.canPop && this.leftAt === tapCount();
  }

  /** @internal */
  get isWaiting() {
    return !!this.coming;
  }

  /** @internal The shopper's latest tap was for the page on its way: what he wanted before doesn't take its place. */
  get isAwaited() {
    return this.coming?.taps === tapCount();
  }

  /** @internal What waits for its successor. */
  get replaced() {
    return this.from(this.coming?.replaced);
  }

  /** The lowest of these that is open, and what lies above it. */
  private from(routes: Route[] = []) {
    const { open } = this;
    const lowest = open.findIndex((route) => routes.includes(route));
    return lowest < 0 ? [] : open.slice(lowest);
  }

  push<R = unknown>(view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, []);
  }

  /** The new page takes the place of `old` and of all that lies above it. */
  replace<R = unknown>(old: Route, view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, [old]);
  }

  /** The new page takes the place of everything, open dialogs included. */
  replaceAll<R = unknown>(view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, this.open);
  }

  private bring<R>(view: VNode, options: RouteOptions = {}, replaced: Route[]): Route<R> {
    (document.activeElement as HTMLElement | null)?.blur?.();
    const route = new Route<R>(this, view, options);
    const coming: Coming = { route: route as Route, replaced, taps: tapCount(), from: this.here };
    const fetching = fetchView(view);
    if (this.coming && (fetching || !options.overlay)) {
      // What was to go for that one goes for this one.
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
    // The very first page has nothing to move over.
    route.phase = this.routes.length ? 'entering' : 'open';
    route.view = view;
    this.routes.push(route);
    this.redraw();
    // Before the stack itself is drawn, the first page can already ask for its data.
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

  /** Closes all that stands above the nearest entry of that name; false when there is none. */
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

  /** The system's back key. */
  back() {
    const { top } = this;
    // Also a module that could not start can be left.
    if (!top) this.onLastClosed();
    else if (this.coming) this.coming.route.close();
    else if (!top.backGuard?.()) top.close();
  }

  /** A web view gives its back key as a step back in the history. */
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
   * @internal Some steps are kept ahead, so that they are always seen and never leave the document, however quickly they
   * follow one another on a busy page. The first picture waits for one alone.
   */
  stepsAhead(steps = 5) {
    for (let step = (history.state?.ahead ?? 0) + 1; step <= steps; step++) {
      history.pushState({ ahead: step }, '');
    }
  }

  /** The page that the root chooses. Chosen again, a page of the same class keeps its state. */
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

  /** Builds every page anew: with its state after a change of look or language, without it for another `user`. */
  rebuild(user?: string) {
    for (const route of this.routes) {
      if (typeof route.view === 'object' && route.view)
        route.view = cloneElement(route.view as VNode, { key: user });
    }
    this.redraw();
  }

  /** @internal Another tab shows. Who has gone there doesn't wait any more for what he wanted in the last one. */
  turned() {
    if (this.coming?.from?.isSeen === false && !this.replaced.length) this.giveUpComing();
    this.frame?.forceUpdate();
    this.topPage.changed(this.topPage.value);
  }

  /** @internal The dialogs over a page close with it. */
  close(route: Route, result: unknown) {
    const { open, coming, replaced } = this;
    if (route === coming?.route) {
      // Where nothing lies below it comes all the same, until the host has taken over.
      if (replaced.length === open.length) return this.leaveLast();
      this.giveUpComing(result);
      // It leads where it would if it were there.
      return this.takeAway(replaced);
    }
    if (!route.isOpen) return;
    let closing = [route];
    if (!route.options.overlay) {
      // It stays until its successor is there.
      if (replaced.includes(route)) return route.finish(result);
      const place = open.indexOf(route);
      const next = open.findIndex((one, index) => index > place && !one.options.overlay);
      closing = open.slice(place, next < 0 ? undefined : next);
      // Who leaves a page doesn't wait any more for what he wanted there.
      if (coming && next < 0 && tapCount() > coming.taps) this.giveUpComing();
    }
    if (closing.length < open.length) route.finish(result);
    else {
      closing.shift();
      // It has opened another page in the same breath, and stays until that is there.
      if (this.coming) this.coming.replaced = open;
      else this.leaveLast();
    }
    this.takeAway(closing);
  }

  private leaveLast() {
    // A page that closes when its work is done may have been left already.
    if (this.leftAt === tapCount()) return;
    this.leftAt = tapCount();
    this.onLastClosed();
  }

  /** Closes entries that lie on one another. What is seen of them moves out first, unless something covers it. */
  private takeAway(closing: Route[]) {
    const moving = closing.includes(this.top!) ? this.seen : [];
    for (const one of closing) {
      one.phase = moving.includes(one) ? 'leaving' : 'gone';
      one.finish();
      // Whoever still knows the entry doesn't hold on to its page.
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
    // What this page took the place of is covered now.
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

  /** @internal Bottom first, with what each looks like. */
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

/** The module's one stack. */
export const pageStack = new PageStack();
