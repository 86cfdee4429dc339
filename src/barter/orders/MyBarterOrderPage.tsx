import { BarterOrderRefreshEvent } from '@/barter/api/barterOrderRequests';
import { asSeen } from '@/common/changes/asSeen';
import { follow } from '@/common/changes/follow';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { BarterOrderListRequest } from '../api/barterOrderRequests';
import { LogoAppBar } from '../common/LogoAppBar';
import { requestFailed } from '../common/requestFailed';
import type { X } from '../models/BarterOrderListModel';
import { BarterOrderCell } from './BarterOrderCell';
import { progressOf } from './orderSteps';

/** The tabs, from left to right. `status` is the value that the mall expects in requests. */
const tabs = [
  { status: 'all', label: '全部' },
  { status: '0', label: '待确认' },
  { status: '1', label: '待发货' },
  { status: '2', label: '待收货' },
  { status: '3', label: '已关闭' },
  { status: '4', label: '已完成' },
];

/** The list of the shopper's exchanges. `status` selects the tab that is shown first. */
export const MyBarterOrderPage = view(() => new MyBarterOrderPageState());

class MyBarterOrderPageState extends ViewState<{ status?: string }> {
  private status?: string;
  private orders = mallList(() => new BarterOrderListRequest({ status: this.status }), {
    ...requestFailed,
    id: (order) => order.order_id ?? order,
  });

  override initState() {
    this.status = this.props.status;
    this.orders.reload();
    follow(this, BarterOrderRefreshEvent, this.orders);
  }

  private get tab() {
    return Math.max(
      0,
      tabs.findIndex(({ status }) => status === this.status),
    );
  }

  private chooseTab(index: number) {
    const otherKind = index !== this.tab;
    this.setState(() => (this.status = tabs[index]!.status));
    this.orders.reload({ fromFirst: true, otherKind });
  }

  private stillValid({ order_id }: X) {
    return asSeen(this.orders, () => progressOf(this.orders.items.find((one) => one.order_id === order_id)));
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <LogoAppBar
            bottom={
              <TabStrip
                scrollable
                index={this.tab}
                labels={tabs.map(({ label }) => label)}
                class="h-11"
                tabClass="grow px-1.5 text-sm text-TextHintColor aria-selected:text-barter"
                markClass="h-0.5 w-full bg-barter"
                onTap={(index) => this.chooseTab(index)}
              />
            }
          />
        }
        body={
          <RowsView
            class="h-full"
            list={this.orders}
            header={EasyRefreshView.head}
            row={(order) => (
              <BarterOrderCell
                key={order.order_id}
                order={order}
                stillValid={this.stillValid(order)}
                onTap={() => pageStack.push(<pages.OrderDetailsPage orderid={order.order_id} />)}
              />
            )}
          />
        }
      />
    );
  }
}
