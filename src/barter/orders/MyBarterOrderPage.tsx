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

const tabs = ['全部', '待确认', '待发货', '待收货', '已关闭', '已完成'];
/** The `status` that the mall expects for each tab. */
const filters = ['all', '0', '1', '2', '3', '4'];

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
    return Math.max(0, filters.indexOf(this.status ?? 'all'));
  }

  private chooseTab(index: number) {
    const otherKind = index !== this.tab;
    this.setState(() => (this.status = filters[index]));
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
                labels={tabs}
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
