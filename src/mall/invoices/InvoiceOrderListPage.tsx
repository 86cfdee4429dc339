import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { follow } from '@/common/changes/follow';
import { GoodsLine } from '@/common/GoodsLine';
import { RowsView } from '@/common/RowsView';
import { waitingLook } from '@/common/SubmitButton';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { Id } from '@/models/json';
import { wholeList } from '@/toolkit/PagedList';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { InvoiceOrderModel } from './InvoiceOrderModel';
import { InvoiceRequest, OrderInvoicedEvent } from './InvoiceRequest';
import { MyInvoiceListPage } from './MyInvoiceListPage';

/** The orders that can be invoiced; the chosen one leads on to the invoice headers. */
export const InvoiceOrderListPage = view(() => new InvoiceOrderListPageState());

class InvoiceOrderListPageState extends ViewState {
  private orders = wholeList(() => new InvoiceRequest().getOrderList(1));
  private chosenId?: Id;

  override initState() {
    this.orders.reload();
    follow(this, OrderInvoicedEvent, this.orders);
    this.listen(OrderInvoicedEvent, ({ orderId }) => String(this.chosenId) === orderId && this.choose());
  }

  private choose(orderId?: Id) {
    this.setState(() => (this.chosenId = orderId));
  }

  private chooseHeader() {
    if (this.chosenId === undefined) ZelvoBaseApp.showAndDismiss('normal', '请先选择订单');
    else pageStack.push(<MyInvoiceListPage orderId={String(this.chosenId)} />);
  }

  build() {
    const look = this.chosenId === undefined ? waitingLook : 'bg-[#1678ff] text-white';
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="增值发票" />}
        body={
          <RowsView
            class="h-full"
            list={this.orders}
            header={null}
            footer={null}
            row={(order) => this.buildItem(order)}
            empty={<ZelvoNoDataView text="暂无可开票订单" />}
          />
        }
        bottomBar={
          <Tappable class={`text-center leading-[50px] ${look}`} onTap={() => this.chooseHeader()}>
            选择发票模板
          </Tappable>
        }
      />
    );
  }

  private buildItem({ order_id, seller_name, goods = [] }: InvoiceOrderModel) {
    return (
      <Tappable key={order_id} data-order onTap={() => this.choose(order_id)}>
        <ZelvoCardShapedContainer class="p-[15px]">
          <div class="flex items-center gap-2">
            <ZelvoSelectorView size={18} isSelected={order_id === this.chosenId} />
            <ZelvoText textColorType="title" maxLines={1}>
              {seller_name}
            </ZelvoText>
          </div>
          {goods.map(({ goods_thumb, goods_name, goods_price = '', goods_number = '' }, index) => (
            <div key={index} class="mt-3">
              <GoodsLine
                thumb={goods_thumb}
                name={goods_name}
                price={`￥${goods_price}`}
                number={`X ${goods_number}`}
              />
            </div>
          ))}
        </ZelvoCardShapedContainer>
      </Tappable>
    );
  }
}
