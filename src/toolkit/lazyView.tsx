import { Component, type ComponentChild, type ComponentType, type VNode } from 'preact';
import { fetchedAtLast } from './fetchedAtLast';
import type { ViewState } from './view';

interface LazyView<P> {
  new (props: P): Component<P>;
  /** Loads the code. Returns undefined if the code is already loaded. */
  fetch(): Promise<void> | undefined;
  /** The real view, if its code is loaded. */
  readonly View?: ComponentType<P>;
}

function lazyView<P>(name: string, load: () => Promise<Record<string, ComponentType<P>>>): LazyView<P> {
  let View: ComponentType<P> | undefined;
  const fetch = () =>
    View
      ? undefined
      : load().then((file) => {
          View = file[name];
        });

  return class extends Component<P> {
    static fetch = fetch;
    static get View() {
      return View;
    }

    private isGone = false;

    override async componentDidMount() {
      if (View) return;
      await fetchedAtLast(
        async () => fetch(),
        () => !this.isGone,
      );
      this.forceUpdate();
    }

    override componentWillUnmount() {
      this.isGone = true;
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

/**
 * Returns views whose code is loaded when they are first needed. Each key of `files` is the name under which that file
 * exports its view. If a view is a page, the page stack loads its code before the page appears. If a view is a part of
 * a page, its place stays empty until the code is loaded.
 */
export function lazyViews<Files>(files: { [Name in keyof Files]: () => Promise<Files[Name]> }) {
  const load = files as Record<string, () => Promise<Record<string, ComponentType>>>;
  const views: Record<string, LazyView<object>> = {};
  // Each view is created when it is first used, because a startup needs only one or two of the many views in `files`.
  const viewOf = (_: unknown, name: string) => {
    views[name] ??= lazyView(name, load[name]!);
    return views[name];
  };
  return new Proxy(views, { get: viewOf }) as ViewsOf<Files>;
}

/**
 * Preloads the code of a page that the shopper is likely to open from `page`. Needed for every page that opens the
 * keyboard, because iPhones allow that only if the page appears immediately after the tap.
 */
export const preload = (page: Pick<ViewState, 'after'>, next: Pick<LazyView<never>, 'fetch'>) =>
  page.after(1500, () => next.fetch()?.catch(() => {}));

const lazyTypeOf = (view: ComponentChild) =>
  (view as VNode | undefined)?.type as Partial<LazyView<object>> | undefined;

export function fetchView(view: ComponentChild): Promise<void> | undefined {
  return lazyTypeOf(view)?.fetch?.();
}

export function isFetched(view: ComponentChild): boolean {
  const { fetch, View } = lazyTypeOf(view) ?? {};
  return !fetch || !!View;
}

/** Replaces a lazy view with the real view, if its code is loaded. */
export function fetchedView(view: ComponentChild): ComponentChild {
  const View = lazyTypeOf(view)?.View;
  return View ? <View {...(view as VNode).props} /> : view;
}
