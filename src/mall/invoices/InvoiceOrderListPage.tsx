import { follow } from '@/common/changes/follow';
import { GoodsLine } from '@/common/GoodsLine';
import { RowsView } from '@/common/RowsView';
import { waitingLook } from '@/common/SubmitButton';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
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

/**
 * The list of orders that can be invoiced. The shopper selects an order, and then the billing details for the invoice.
 */
export const InvoiceOrderListPage = view(() => new InvoiceOrderListPageState());

class InvoiceOrderListPageState extends ViewState {
  private orders = wholeList(() => new InvoiceRequest().getOrderList(1));
  private choice?: Id;

  override initState() {
    this.orders.reload();
    this.redrawWith(this.orders);
    follow(this, OrderInvoicedEvent, this.orders);
  }

  /** Returns the id of the selected order, or undefined if that order is no longer in the list. */
  private get chosenId() {
    return this.orders.items.find(({ order_id }) => order_id === this.choice)?.order_id;
  }

  private choose(orderId?: Id) {
    this.setState(() => (this.choice = orderId));
  }

  private async chooseHeader() {
    if (this.chosenId === undefined) return ZelvoBaseApp.showAndDismiss('normal', '请先选择订单');
    const headers = pageStack.push(<MyInvoiceListPage orderId={String(this.chosenId)} />);
    if (await headers.closed) this.choose();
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
