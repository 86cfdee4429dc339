import { Component, type ComponentChild, type ComponentType, type VNode } from 'preact';

export interface LazyView<P> {
  new (props: P): Component<P>;
  /** Fetches the code, unless it is there already. */
  fetch(): Promise<void> | undefined;
  /** The view itself, once its code is there. */
  readonly View?: ComponentType<P>;
}

/**
 * A view whose code is fetched when it is first needed. The page stack waits for the code before it moves
 * the page in; drawn anywhere else, the place stays empty until then.
 */
export function lazyView<P = object>(load: () => Promise<ComponentType<P>>): LazyView<P> {
  let View: ComponentType<P> | undefined;
  const fetch = () =>
    View
      ? undefined
      : load().then((loaded) => {
          View = loaded;
        });

  return class extends Component<P> {
    static fetch = fetch;
    static get View() {
      return View;
    }

    override componentDidMount() {
      fetch()?.then(() => this.forceUpdate());
    }

    override render() {
      return View ? <View {...(this.props as P & object)} /> : null;
    }
  };
}

type ViewsOf<Files> = {
  [Name in keyof Files]: Files[Name] extends Record<Name, ComponentType<infer Props extends object>>
    ? LazyView<Props>
    : never;
};

/** One for each file, by the name under which the file exports its view. */
export function lazyViews<Files>(files: { [Name in keyof Files]: () => Promise<Files[Name]> }) {
  const load = files as Record<string, () => Promise<Record<string, ComponentType>>>;
  const views = Object.keys(load).map((name) => [name, lazyView(async () => (await load[name]!())[name]!)]);
  return Object.fromEntries(views) as ViewsOf<Files>;
}

const lazyTypeOf = (view: ComponentChild) =>
  (view as VNode | undefined)?.type as Partial<LazyView<object>> | undefined;

export function fetchView(view: ComponentChild): Promise<void> | undefined {
  return lazyTypeOf(view)?.fetch?.();
}

export function isFetched(view: ComponentChild): boolean {
  const { fetch, View } = lazyTypeOf(view) ?? {};
  return !fetch || !!View;
}

/** The view itself in place of one that waits for its code, once that is there. */
export function fetchedView(view: ComponentChild): ComponentChild {
  const View = lazyTypeOf(view)?.View;
  return View ? <View {...(view as VNode).props} /> : view;
}
