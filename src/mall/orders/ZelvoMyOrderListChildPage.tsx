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
    this.listen(OrderListRefreshEvent, () => orders.reload());
    this.listen(PayStatusModel, ({ isPaid }) => this.paid(isPaid));
  }

  override didMount() {
    this.props.orders.reload();
  }

  private paid(isPaid: boolean) {
    console.log(`支付状态:${isPaid}`);
    if (isPaid) this.props.orders.reload();
    else ZelvoBaseApp.showAndDismiss('normal', '取消支付');
  }

  private renderRow(order: MaterialOrderModel) {
    const manager = new MaterialOrderDataManager(order);
    return (
      <ZelvoMyOrderListCellView
        key={order.order_id}
        manager={manager}
        onTap={async () => {
          await pageStack.push(<pages.ZelvoOrderDetailPage manager={manager} />).closed;
          // With new managers, which know nothing yet: goods may have been sent back meanwhile.
          this.setState();
        }}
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
