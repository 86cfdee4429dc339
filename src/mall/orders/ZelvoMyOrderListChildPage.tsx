import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { PayStatusModel } from '@/core/events/PayStatusModel';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { RefreshList } from '@/toolkit/RefreshList';
import { StatefulView, ViewState } from '@/toolkit/view';
import { MaterialOrderDataManager } from './MaterialOrderDataManager';
import type { MaterialOrderModel } from './MaterialOrderModel';
import type { OrderList } from './OrderList';
import { ZelvoMyOrderListCellView } from './ZelvoMyOrderListCellView';

/** One list of orders, which follows what happens to them. */
export class ZelvoMyOrderListChildPage extends StatefulView<{ orders: OrderList }> {
  createState() {
    return new MyOrderListChildPageState();
  }
}

class MyOrderListChildPageState extends ViewState<ZelvoMyOrderListChildPage> {
  override initState() {
    const { orders } = this.props;
    this.listenWhenSeen(OrderListRefreshEvent, () => orders.reload());
    this.listen(PayStatusModel, ({ isPaid }) => this.paymentEnded(isPaid));
  }

  override didMount() {
    this.props.orders.reload();
  }

  /** The page that started the payment tells how it ended, if it is still there. */
  private paymentEnded(isPaid: boolean) {
    if (isPaid) this.whenSeen(() => this.props.orders.reload());
    else if (this.isOnTop) ZelvoBaseApp.showAndDismiss('normal', '取消支付');
  }

  private renderRow(order: MaterialOrderModel) {
    return (
      <ZelvoMyOrderListCellView
        key={order.order_id}
        manager={new MaterialOrderDataManager(order)}
        onTap={() =>
          // With a manager that knows nothing yet: goods may have been sent back since the last time.
          pageStack.push(<pages.ZelvoOrderDetailPage manager={new MaterialOrderDataManager(order)} />)
        }
      />
    );
  }

  build() {
    const { orders } = this.props;
    return (
      <RefreshList
        class="h-full"
        list={orders}
        header={null}
        footer={EasyRefreshView.foot}
        row={(order) => this.renderRow(order)}
        empty={<ZelvoNoDataView text={S.no_order} onTap={() => orders.reload()} />}
        failed={<ZelvoNoDataView text={S.no_data} onTap={() => orders.reload()} />}
      />
    );
  }
}
