import { Component, type ComponentChild, type ComponentType, type VNode } from 'preact';

export interface LazyView<P> {
  new (props: P): Component<P>;
  /** Fetches the code; nothing when it is there already. */
  fetch(): Promise<void> | undefined;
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

    override componentDidMount() {
      fetch()?.then(() => this.forceUpdate());
    }

    override render() {
      return View ? <View {...(this.props as P & object)} /> : null;
    }
  };
}

export function fetchView(view: ComponentChild): Promise<void> | undefined {
  return ((view as VNode | undefined)?.type as Partial<LazyView<unknown>> | undefined)?.fetch?.();
}
