import type { ComponentChild, ComponentType, FunctionComponent, VNode } from 'preact';

export interface LazyView<P> extends FunctionComponent<P> {
  /** Fetches the code; nothing when it is there already. */
  fetch(): Promise<void> | undefined;
}

/** A view whose code is fetched when it is first needed. The page stack waits for it before it shows it. */
export function lazyView<P>(load: () => Promise<ComponentType<P>>): LazyView<P> {
  let View: ComponentType<P> | undefined;
  const Lazy = ((props: P) => (View ? <View {...(props as P & object)} /> : null)) as LazyView<P>;
  Lazy.fetch = () =>
    View
      ? undefined
      : load().then((loaded) => {
          View = loaded;
        });
  return Lazy;
}

export function fetchView(view: ComponentChild): Promise<void> | undefined {
  return ((view as VNode | undefined)?.type as Partial<LazyView<unknown>> | undefined)?.fetch?.();
}
