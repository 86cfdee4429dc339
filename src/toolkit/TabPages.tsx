import type { ComponentChildren } from 'preact';
import { PageRow } from './PageRow';
import { pageStack, type Route } from './pageStack';
import type { TabController } from './TabController';
import { RouteContext, ViewState, view } from './view';

/** Returns a route for one tab of a page. Its `isOnTop` and `isSeen` are true only while the tab is selected. */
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
   * Whether the tabs are parts of one page, such as a product and its reviews. By default, switching tabs cancels a
   * page that was opened from the old tab and is still loading. With `areParts`, that page still appears.
   */
  areParts?: boolean;
  /** Whether swiping between the pages is turned off. */
  locked?: boolean;
  class?: string;
}

/** Shows the page of the selected tab. Each page is created when its tab is first selected. */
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
