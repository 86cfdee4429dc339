import type { ComponentChildren } from 'preact';
import { PageRow } from './PageRow';
import { pageStack, type Route } from './pageStack';
import type { TabController } from './TabController';
import { RouteContext, ViewState, view } from './view';

/** Returns the route for the views of a tab: like `route`, but seen and on top only while the tab is selected. */
export const tabOf = (route: Route, shows: () => boolean): Route =>
  ({
    __proto__: route,
    tab: undefined,
    get isOnTop() {
      return shows() && route.isOnTop;
    },
    get isSeen() {
      return shows() && route.isSeen;
    },
    close: (result?: unknown) => route.close(result),
    set backGuard(_: unknown) {
      throw new Error('The back key is the page’s, not that of a tab');
    },
  }) as unknown as Route;

interface TabPagesProps {
  controller: TabController;
  page: (index: number) => ComponentChildren;
  /** Whether pages stay mounted while another tab is selected; true by default. */
  keep?: boolean;
  /**
   * Whether the tabs are parts of one page, such as a product and its reviews. If so, a page that was opened from one
   * tab still appears after the shopper has switched to another.
   */
  areParts?: boolean;
  /** Whether swiping between the pages is turned off. */
  locked?: boolean;
  class?: string;
}

/** The pages of a `TabController`, each created when it is first shown. By default they fill their container. */
export function TabPages(props: TabPagesProps) {
  // A new controller means a new set of pages, so the old ones are dropped.
  return <Pages key={props.controller} {...props} />;
}

const Pages = view(() => new TabPagesState());

class TabPagesState extends ViewState<TabPagesProps> {
  private tabs!: Route[];

  override initState() {
    const { controller, areParts } = this.props;
    this.tabs = Array.from({ length: controller.count }, (_, index) =>
      tabOf(this.route, () => controller.index === index),
    );
    this.own(controller.attachPages());
    this.redrawWith(controller);
    this.own(controller.listen(() => pageStack.tabChanged()));
    if (!areParts) this.route.tab = () => this.tabs[controller.index]!;
  }

  build() {
    const { controller, page, keep = true, locked, class: names } = this.props;
    return (
      <PageRow
        index={controller.index}
        first={0}
        last={controller.count - 1}
        page={(index) => (
          <RouteContext.Provider value={this.tabs[index]}>{page(index)}</RouteContext.Provider>
        )}
        keep={keep}
        locked={locked}
        still={controller.settled}
        role="tabpanel"
        class={names ?? 'h-full'}
        onTurn={(index) => controller.select(index)}
        onRest={() => controller.settle()}
      />
    );
  }
}
