import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { S } from '@/texts/S';
import { lazyViews, preload } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { TabController } from '@/toolkit/TabController';
import { TabPages } from '@/toolkit/TabPages';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { detailRecord } from './MaterialOrderDataManager';
import { orderList, orderTabs } from './OrderList';
import { ZelvoMyOrderListChildPage } from './ZelvoMyOrderListChildPage';

const { ZelvoMyOrderListSearchPage } = lazyViews({
  ZelvoMyOrderListSearchPage: () => import('./ZelvoMyOrderListSearchPage'),
});

interface ZelvoMyOrderListPageProps {
  /**
   * `type` selects the tab that is shown first: 0 for unpaid orders, 1 for the next tab, and so on. Without `type`, the
   * tab with all orders is shown first.
   */
  map?: { type?: unknown };
}

/** The shopper's orders, with a tab for each status. */
export const ZelvoMyOrderListPage = view(() => new MyOrderListPageState());

class MyOrderListPageState extends ViewState<ZelvoMyOrderListPageProps> {
  private tabs = new TabController(orderTabs.length);
  private lists = orderTabs.map(({ type }) => orderList(type));

  override initState() {
    this.after(100, () => this.selectFirstTab());
  }

  override didMount() {
    preload(this, ZelvoMyOrderListSearchPage);
    this.after(1500, () => detailRecord().catch(() => {}));
  }

  private selectFirstTab() {
    const type = this.props.map?.type;
    if (Number.isInteger(type)) this.tabs.select((type as number) + 1);
  }

  private async search() {
    const { type } = orderTabs[this.tabs.index]!;
    await pageStack.push(<ZelvoMyOrderListSearchPage orderListType={type} />).closed;
    if (this.mounted) this.lists[this.tabs.index]!.refresh();
  }

  /**
   * Makes the account page reload the number of orders for each status. Despite its name, `OLUserTokenRefreshEvent` is
   * also fired when other data of the shopper might have changed.
   */
  override dispose() {
    ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            titleString="商城订单"
            actionTitle={S.search_order}
            actionIconName={ZelvoThemeAssets.usePictures('icon_search_navigation')}
            onActionTap={() => this.search()}
            bottom={
              <TabStrip
                controller={this.tabs}
                labels={orderTabs.map(({ label }) => label())}
                scrollable
                class="h-11"
                tabClass="grow px-1.5 text-[15px] aria-selected:font-medium aria-selected:text-ThemeColor"
                markClass="h-[3px] w-full rounded-full bg-ThemeColor"
              />
            }
          />
        }
        body={
          <TabPages
            controller={this.tabs}
            keep={false}
            page={(index) => <ZelvoMyOrderListChildPage orders={this.lists[index]!} />}
          />
        }
      />
    );
  }
}
