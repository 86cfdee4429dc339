import './pixels';
import { Component, type ComponentChild, type ComponentType, createContext, type VNode } from 'preact';
import { type EventClass, eventBus } from './EventBus';
import { Lifetime, type Release } from './Lifetime';
import type { Route } from './Route';

/** The stack entry in which a view stands. */
export const RouteContext = createContext<Route | undefined>(undefined);

/** The states that were made before their views are drawn, by the values of these. */
// biome-ignore lint/suspicious/noExplicitAny: each state has its own values
const started = new WeakMap<object, ViewState<any>>();

/** The page of the state that is being made, or hears of an event: what it asks for meanwhile belongs to that page. */
let home: Route | undefined;
export const routeAtWork = () => home;

function workAt<T>(route: Route, work: () => T): T {
  const outer = home;
  home = route;
  try {
    return work();
  } finally {
    home = outer;
  }
}

/** Makes the state of a view that is drawn later: what it asks for is on its way meanwhile. */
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
 * A cheap description of a screen or of a part of one. What it does and remembers is in the state object
 * that it creates once, and that lives as long as the view is mounted.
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

/** The view of a state class: `export const AboutPage = view(() => new AboutPageState())`. */
// biome-ignore lint/suspicious/noExplicitAny: any state, whatever its values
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
  /** Runs once, when the first build is on the screen. */
  didMount() {}
  /** Runs after every later build; `before` holds the values that the owner gave last time. */
  didUpdate(_before: Readonly<P>) {}
  abstract build(): ComponentChild;
  dispose() {}

  get props(): Readonly<P> {
    return this.view.props;
  }

  get mounted() {
    return !this.lifetime.ended;
  }

  /** The page, tab, dialog or sheet in which this view stands: close it with `this.route.close(result)`. */
  get route(): Route {
    return this.view.context as Route;
  }

  /** Nothing covers this page, and it is still open; its tab shows. What a late answer opens, it opens only then. */
  get isOnTop() {
    return this.mounted && (this.route?.isOnTop ?? true);
  }

  /**
   * Runs `action` at once when the page can be seen, else when it is seen again. Of several that wait with the same
   * code, only the last runs: nobody wants a page opened twice.
   */
  whenSeen(action: () => unknown, code: unknown = String(action)) {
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
    this.postponed.set(code, action);
  }

  /** Redraws, and does nothing once the view is gone. */
  setState(change?: () => void) {
    if (!this.mounted) return;
    change?.();
    this.view.forceUpdate();
  }

  /** Redraws with every change of these. */
  redrawWith(...shown: { listen(listener: () => void): Release }[]) {
    for (const one of shown) this.own(one.listen(() => this.setState()));
  }

  /** @param handler What it gives is waited for by whoever wants to know when the news is on the screen. */
  listen<E>(type: EventClass<E>, handler: (event: E) => unknown): Release {
    return this.lifetime.own(eventBus.on(type, (event) => workAt(this.route, () => handler(event))));
  }

  /** For changes that make a page load anew: a covered page hears of them once, when it is seen again. */
  listenWhenSeen<E extends object>(type: EventClass<E>, handler: (event: E) => unknown): Release {
    return this.listen(type, (event) => this.whenSeen(() => eventBus.during(event, handler(event)), handler));
  }

  after(ms: number, action: () => void): Release {
    return this.lifetime.after(ms, () => workAt(this.route, action));
  }

  every(ms: number, action: () => void): Release {
    return this.lifetime.every(ms, action);
  }

  /** Calls `release` at tear-down; say it on the line that creates the thing. */
  own(release: Release): Release {
    return this.lifetime.own(release);
  }
}
