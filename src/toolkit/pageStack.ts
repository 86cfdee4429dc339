import { type ComponentChild, cloneElement, type VNode } from 'preact';
import { fetchedView, fetchView } from './lazyView';
import { Notifier } from './Notifier';
import type { PageStackView } from './PageStackView';
import { Route, type RouteOptions } from './Route';
import { tapCount } from './taps';
import { playTransition } from './transitions';
import { startState } from './view';

export type { Route, RouteOptions };

/** A page whose code is still being fetched. */
interface Coming {
  route: Route;
  /** What closes when it is there. */
  replaced: () => Route[];
  /** The shopper's taps before it was asked for. */
  taps: number;
}

export class PageStack {
  /** Bottom first; entries that are still moving out are among them. */
  private routes: Route[] = [];
  /** The open pages can be used until it is there, and whatever is opened meanwhile takes its place. */
  private coming?: Coming;
  private frame?: PageStackView;
  /** The page that is seen, whether or not dialogs stand over it. */
  readonly topPage = new Notifier<Route | undefined>(undefined);
  /** Called when the last page is asked to close. That page stays until the host has taken over. */
  onLastClosed: () => void = () => {};
  /** Shown in place of a page that fails while it is fetched or drawn; `again` fails as long as that goes on. */
  errorView: (error: unknown, again: () => Promise<void>) => ComponentChild = () => null;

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

  /** @internal */
  get isWaiting() {
    return !!this.coming;
  }

  push<R = unknown>(view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, () => []);
  }

  /** The new page takes the place of `old` and of all that lies above it. */
  replace<R = unknown>(old: Route, view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, () => {
      const open = this.open;
      return old.isOpen ? open.slice(open.indexOf(old)) : [];
    });
  }

  /** The new page takes the place of everything, open dialogs included. */
  replaceAll<R = unknown>(view: VNode, options?: RouteOptions): Route<R> {
    return this.bring(view, options, () => this.open);
  }

  private bring<R>(view: VNode, options: RouteOptions = {}, replaced: () => Route[]): Route<R> {
    (document.activeElement as HTMLElement | null)?.blur?.();
    const route = new Route<R>(this, view, options);
    const coming: Coming = { route: route as Route, replaced, taps: tapCount() };
    const fetching = fetchView(view);
    if (fetching) {
      this.giveUpComing();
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
    } else {
      if (!options.overlay) this.giveUpComing();
      this.show(coming, fetchedView(view));
    }
    return route;
  }

  private show({ route, replaced }: Coming, view: ComponentChild) {
    for (const old of replaced()) {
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
    else if (this.coming) this.coming.route.close();
    else if (!top.backGuard?.()) top.close();
  }

  /**
   * A web view gives its back key as a step back in the history. Some entries are kept ahead, so that the steps are
   * always seen and never leave the document, however quickly they follow one another on a busy page.
   */
  takeBackKey(): () => void {
    const moveAhead = () => {
      for (let entry = (history.state?.ahead ?? 0) + 1; entry <= 5; entry++) {
        history.pushState({ ahead: entry }, '');
      }
    };
    const onStep = () => {
      moveAhead();
      this.back();
    };
    moveAhead();
    addEventListener('popstate', onStep);
    return () => removeEventListener('popstate', onStep);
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

  /** Builds every page anew, each with its state: after a change of look or language. */
  rebuild() {
    for (const route of this.routes) {
      if (typeof route.view === 'object' && route.view) route.view = cloneElement(route.view as VNode);
    }
    this.redraw();
  }

  /** @internal */
  close(route: Route, result: unknown) {
    const { coming, open } = this;
    if (coming?.route === route) {
      this.giveUpComing(result);
      this.redraw();
      return;
    }
    if (!route.isOpen) return;
    // Who leaves a page doesn't wait any more for what he wanted there.
    if (coming && !route.options.overlay && tapCount() > coming.taps) this.giveUpComing();
    if (open.length === 1) {
      if (!this.coming) this.onLastClosed();
      // It has opened another page in the same breath, and stays until that is there.
      else this.coming.replaced = () => this.open;
      this.redraw();
      return;
    }
    const wasTop = open.at(-1) === route;
    route.phase = 'leaving';
    route.finish(result);
    if (wasTop) this.redraw();
    else this.remove(route);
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
    const isSeeThrough = this.routes.some((route) => route.options.seeThrough);
    document.documentElement.toggleAttribute('data-see-through', isSeeThrough);
    this.topPage.value = this.seen[0];
    this.frame?.forceUpdate();
  }

  /** @internal Bottom first, with what each looks like. */
  get drawn() {
    const { routes } = this;
    const top = this.open.at(-1);
    const lowestSeen = routes.findLastIndex((route) => route.phase === 'open' && !route.options.overlay);
    return routes.map((route, index) => ({
      route,
      hidden: index < lowestSeen,
      inert: route !== top,
      leaving: route.phase === 'leaving' && index === routes.length - 1,
    }));
  }
}

/** The module's one stack. */
export const pageStack = new PageStack();
