import './pixels';
import { Component, type ComponentChild, type ComponentType, createContext, type VNode } from 'preact';
import { type EventClass, eventBus } from './EventBus';
import { Lifetime, type Release } from './Lifetime';
import type { Route } from './Route';

/** The page, tab or dialog that contains a view. */
export const RouteContext = createContext<Route | undefined>(undefined);

/** The states that were created before their views were rendered. The keys are the props of these views. */
// biome-ignore lint/suspicious/noExplicitAny: each state has its own props
const started = new WeakMap<object, ViewState<any>>();

/**
 * The page whose event handler or other code is running. Everything that this code opens or loads belongs to that page.
 */
let pageAtWork: Route | undefined;
export const routeAtWork = () => pageAtWork;

function workAt<T>(route: Route, work: () => T): T {
  const outer = pageAtWork;
  pageAtWork = route;
  try {
    return work();
  } finally {
    pageAtWork = outer;
  }
}

/** Creates the state of a view before the view is rendered, so that its first request is sent earlier. */
export function startState(view: ComponentChild, route: Route) {
  const { type, props } = view as VNode<object>;
  if (!((type as ComponentType).prototype instanceof StatefulView)) return;
  const early = new (type as new (props: object) => StatefulView)(props);
  early.context = route;
  const state = early.start();
  started.set(props, state);
  return state;
}

/**
 * A page or a part of a page. Its data and behaviour are in a state object, which is created once and exists until the
 * view is unmounted.
 */
export abstract class StatefulView<P = object> extends Component<P> {
  static override contextType = RouteContext;
  private viewState?: ViewState<P>;

  abstract createState(): ViewState<P>;

  /** @internal */
  start() {
    return workAt(this.context, () => {
      const state = this.createState();
      state.view = this;
      state.initState();
      return state;
    });
  }

  override render(): ComponentChild {
    if (!this.viewState) {
      this.viewState = (started.get(this.props) as ViewState<P> | undefined) ?? this.start();
      this.viewState.view = this;
      started.delete(this.props);
    }
    return this.viewState.build();
  }

  override componentDidMount() {
    this.viewState?.didMount();
  }

  override componentDidUpdate(before: this['props']) {
    this.viewState?.didUpdate(before);
  }

  override componentWillUnmount() {
    this.viewState?.lifetime.end();
    this.viewState?.dispose();
  }
}

/** Creates the view for a state class: `export const AboutPage = view(() => new AboutPageState())`. */
// biome-ignore lint/suspicious/noExplicitAny: any state, whatever its props
export const view = <S extends ViewState<any>>(createState: () => S) =>
  class extends StatefulView<S extends ViewState<infer P> ? P : never> {
    override createState = createState;
  };

export abstract class ViewState<P = object> {
  view!: StatefulView<P>;
  readonly lifetime = new Lifetime();
  private postponed = new Map<unknown, () => unknown>();

  /** Runs once, before the first `build`. */
  initState() {}
  /** Runs once, after the first `build`, when the elements are in the document. */
  didMount() {}
  /** Runs after each `build` except the first, with the previous props. */
  didUpdate(_before: Readonly<P>) {}
  abstract build(): ComponentChild;
  dispose() {}

  get props(): Readonly<P> {
    return this.view.props;
  }

  get mounted() {
    return !this.lifetime.ended;
  }

  /** The page, tab, dialog or sheet that contains this view. `this.route.close(result)` closes it. */
  get route(): Route {
    return this.view.context as Route;
  }

  /**
   * True if this page is open, nothing covers it and its tab is selected. Check this after an `await`, before you open
   * another page or a dialog.
   */
  get isOnTop() {
    return this.mounted && (this.route?.isOnTop ?? true);
  }

  /**
   * Runs `action` immediately if the page is visible. Otherwise, the action waits until the page is visible again. If
   * several actions with the same `key` are waiting, only the last one runs, so that no page opens twice. By default,
   * the key is the action's source code.
   */
  whenSeen(action: () => unknown, key: unknown = String(action)) {
    if (this.route?.isSeen ?? true) {
      action();
      return;
    }
    if (!this.postponed.size) {
      this.own(
        this.route.onceSeen(() => {
          const actions = [...this.postponed.values()];
          this.postponed.clear();
          for (const one of actions) workAt(this.route, one);
        }),
      );
    }
    this.postponed.set(key, action);
  }

  /** Runs `change` and redraws the view. Does nothing once the view is unmounted. */
  setState(change?: () => void) {
    if (!this.mounted) return;
    change?.();
    this.view.forceUpdate();
  }

  /** Redraws the view whenever one of these objects changes. */
  redrawWith(...shown: { listen(listener: () => void): Release }[]) {
    for (const one of shown) this.own(one.listen(() => this.setState()));
  }

  /** @param handler If it returns a promise, `eventBus.arrived(event)` waits for it. */
  listen<E>(type: EventClass<E>, handler: (event: E) => unknown): Release {
    return this.lifetime.own(eventBus.on(type, (event) => workAt(this.route, () => handler(event))));
  }

  /**
   * Like `listen`, but a covered page handles the event only when the page is visible again. If the event has fired
   * several times by then, the page handles it once. Use this for events that make a page reload.
   */
  listenWhenSeen<E extends object>(type: EventClass<E>, handler: (event: E) => unknown): Release {
    return this.listen(type, (event) => this.whenSeen(() => eventBus.during(event, handler(event)), handler));
  }

  after(ms: number, action: () => void): Release {
    return this.lifetime.after(ms, () => workAt(this.route, action));
  }

  every(ms: number, action: () => void): Release {
    return this.lifetime.every(ms, action);
  }

  /** Calls `release` when the view is unmounted. Call `own` right where you start the listener or timer. */
  own(release: Release): Release {
    return this.lifetime.own(release);
  }
}
