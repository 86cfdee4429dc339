import type { VNode } from 'preact';
import type { Params } from '@/api/ZelvoBaseRequest';
import { follow } from '@/common/changes/follow';
import { mallList } from '@/common/mallList';
import { awaitPayments } from '@/common/payment/paidOrders';
import { RowsView } from '@/common/RowsView';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { EmptyView } from '@/locallife/common/EmptyView';
import { DiscountCardOrderModel } from '@/locallife/models/DiscountCardOrderModel';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { TabStrip } from '@/toolkit/TabStrip';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { NearbyPagedRequest } from '../api/NearbyPagedRequest';
import { CouponRefund } from './CouponRefund';
import { SubOrderPage } from './SubOrderPage';
import { VoucherCard } from './VoucherCard';
import { expiryOf, stateOf } from './voucherOrder';

/**
 * Loads the user's voucher orders. `status` is 0 for all, 1 for unpaid, 2 for unused, 3 for not yet reviewed, 4 for
 * completed and 5 for expired orders.
 */
class UserOrderListRequest extends NearbyPagedRequest<DiscountCardOrderModel, Params<'status'>> {
  endpoint = 'user/order/list';
  protected model = DiscountCardOrderModel;
  protected override pageSize = 15;

  protected override pageParameters(page: number) {
    return { ...super.pageParameters(page), type: 'virtual' };
  }
}

/** The labels of the tabs. The index of a label is the `status` in a `UserOrderListRequest`. */
const tabs = ['全部', '待付款', '待使用', '待点评', '已完成', '已失效'];

/** The list of the user's voucher orders, with buttons for actions such as paying or reviewing. */
export const MyCardList = view(() => new MyCardListState());

class MyCardListState extends ViewState<{ type: number }> {
  private status = 0;
  private orders = mallList(() => new UserOrderListRequest({ status: this.status }), {
    id: (order) => order.order_id,
    toast: 'error',
  });

  override initState() {
    this.status = this.props.type;
    follow(this, OrderListRefreshEvent, this.orders, ({ subject = 'voucher' }) =>
      subject.startsWith('voucher'),
    );
    awaitPayments(this, this.orders, () => this.orders.items);
    this.orders.reload();
  }

  /** Makes other pages reload the number of unused vouchers. */
  override dispose() {
    ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
  }

  private choose(status: number) {
    this.setState(() => (this.status = status));
    this.orders.reload({ clear: true });
  }

  /** Opens a page that can change an order. Reloads the list when that page has closed. */
  private async open(page: VNode) {
    await pageStack.push(page).closed;
    if (this.mounted) this.orders.refresh();
  }

  private pageOf(action: ReturnType<typeof stateOf>['action'], order: DiscountCardOrderModel) {
    const { order_id = 0, sec_id } = order;
    const {
      goods_id = 0,
      goods_price = '0.00',
      goods_name,
      goods_thumb,
      goods_number,
    } = order.goods?.[0] ?? {};
    if (action === '提货券') return <pages.DiscountCardQRCodePage orderId={String(order_id)} />;
    if (action === '去点评') return <pages.PublishComment goodsId={goods_id} orderId={order_id} />;
    return (
      <SubOrderPage
        secId={sec_id}
        price={goods_price}
        marketPrice={goods_price}
        picture={goods_thumb}
        goodsName={goods_name}
        goodsId={goods_id}
        number={goods_number}
        orderId={order_id}
      />
    );
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            titleString="我的提货券"
            bottom={
              <TabStrip
                index={this.status}
                onTap={(status) => this.choose(status)}
                labels={tabs}
                scrollable
                class="h-11"
                tabClass="grow px-1.5 text-[15px] text-TextHintColor aria-selected:text-TextRedColor"
              />
            }
          />
        }
        body={
          <RowsView
            class="h-full"
            list={this.orders}
            row={(order) => this.row(order)}
            empty={<EmptyView title="暂无内容" />}
          />
        }
      />
    );
  }

  private row(order: DiscountCardOrderModel) {
    const goods = order.goods?.[0];
    const { text, action, isUsed } = stateOf(order);
    return (
      <VoucherCard
        key={order.order_id}
        shop={order.shop_name}
        state={text}
        goods={goods}
        onTap={
          goods &&
          (() => pageStack.push(<pages.GoodsDetailPage goodsId={goods.goods_id} secId={order.sec_id} />))
        }
      >
        <div class="flex flex-wrap items-center justify-end gap-2 pb-3 text-[13px] empty:hidden">
          {!isUsed && <div class="mr-auto text-xs text-TextHintColor">{expiryOf(order)}</div>}
          {action === '提货券' && (
            <Action
              class="border-LineColor"
              text="申请退款"
              onTap={() => this.open(<CouponRefund goods={goods} order={order} />)}
            />
          )}
          {action && (
            <Action
              class="border-current text-TextRedColor"
              text={action}
              onTap={() => this.open(this.pageOf(action, order))}
            />
          )}
        </div>
      </VoucherCard>
    );
  }
}

interface ActionProps {
  text: string;
  class: string;
  onTap: () => void;
}

// The tap area is larger than the button, so that a tap just outside the button doesn't open the voucher above it.
const Action = ({ text, class: look, onTap }: ActionProps) => (
  <Tappable
    class={`relative rounded-full border px-4 leading-7 after:absolute after:-inset-x-1 after:-inset-y-2 ${look}`}
    onTap={onTap}
  >
    {text}
  </Tappable>
);
