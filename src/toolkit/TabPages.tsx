import type { ComponentChildren } from 'preact';
import { PageRow } from './PageRow';
import { pageStack, type Route } from './pageStack';
import type { TabController } from './TabController';
import { RouteContext, ViewState, view } from './view';

/** Where the views of a tab stand: it is seen, and on top, only while the tab shows. All else is that of `route`. */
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
  /** False: a page is torn down when it leaves the screen, and starts anew when it returns. */
  keep?: boolean;
  /** They are parts of one page: what is tapped on one of them, or beside them, goes on while another one shows. */
  areParts?: boolean;
  /** The finger can't turn the pages. */
  locked?: boolean;
  class?: string;
}

/** The pages of a tab controller, each built when it first comes into sight. Fills the height it is given. */
export function TabPages(props: TabPagesProps) {
  // Another controller is another set of pages.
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
    this.own(controller.listen(() => pageStack.turned()));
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
