import { follow } from '@/common/changes/follow';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { awaitPayments } from '@/common/payment/paidOrders';
import { RowsView } from '@/common/RowsView';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { PayStatusModel } from '@/core/events/PayStatusModel';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { ViewState, view } from '@/toolkit/view';
import { MaterialOrderDataManager } from './MaterialOrderDataManager';
import type { MaterialOrderModel } from './MaterialOrderModel';
import type { OrderList } from './OrderList';
import { ZelvoMyOrderListCellView } from './ZelvoMyOrderListCellView';

/** A list of orders that reloads when an order changes. */
export const ZelvoMyOrderListChildPage = view(() => new MyOrderListChildPageState());

class MyOrderListChildPageState extends ViewState<{ orders: OrderList }> {
  override initState() {
    const { orders } = this.props;
    follow(this, OrderListRefreshEvent, orders, ({ subject }) => !subject?.startsWith('voucher'));
    awaitPayments(this, orders, () => orders.items);
    // After a payment on one of the app's own pages, only this event is fired.
    follow(this, PayStatusModel, orders, ({ isPaid }) => isPaid);
  }

  override didMount() {
    this.props.orders.reload();
  }

  private renderRow(order: MaterialOrderModel) {
    const manager = new MaterialOrderDataManager(order);
    return (
      <ZelvoMyOrderListCellView
        key={order.order_id}
        manager={manager}
        onTap={() => pageStack.push(<pages.ZelvoOrderDetailPage manager={manager} />)}
      />
    );
  }

  build() {
    const { orders } = this.props;
    return (
      <RowsView
        class="h-full"
        list={orders}
        header={null}
        footer={EasyRefreshView.foot}
        row={(order) => this.renderRow(order)}
        empty={<ZelvoNoDataView text={S.no_order} onTap={() => orders.reload()} />}
      />
    );
  }
}
