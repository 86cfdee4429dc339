import { silently } from '@/common/ask';
import { isRefusal } from '@/common/changes/change';
import { LoadedView } from '@/common/LoadedView';
import { followUser } from '@/common/onOtherUser';
import { awaitPayments } from '@/common/payment/paidOrders';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoCommonFormatUtil } from '@/kit/ZelvoCommonFormatUtil';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { copyAndTell } from './copyAndTell';
import type { MaterialOrderDataManager } from './MaterialOrderDataManager';
import type { MaterialOrderDetailModel } from './MaterialOrderDetailModel';
import type { OrderStatusType } from './MaterialOrderModel';
import { OrderDetialStatusView } from './OrderDetialStatusView';
import { informationRows, priceRows, type ZelvoNormalListCellModel } from './orderDetailRows';
import { ZelvoOrderBottomButtonView } from './ZelvoOrderBottomButtonView';
import { ZelvoOrderGoodsView } from './ZelvoOrderGoodsView';

/**
 * Shows the details of an order. If the app opens this page, the page stays empty because the app doesn't send an
 * order.
 */
export const ZelvoOrderDetailPage = view(() => new OrderDetailPageState());

class OrderDetailPageState extends ViewState<{ manager?: MaterialOrderDataManager }> {
  private order = new Loaded(async (silent) =>
    this.props.manager?.getOrderDetail(silent ? silently : undefined),
  );

  override initState() {
    const { manager } = this.props;
    if (!manager) return;
    this.redrawWith(this.order);
    awaitPayments(this, this.order, () => (this.order.value ? [this.order.value] : []));
    this.order.reload();
    followUser(this, this.order);
    this.listen(OrderListRefreshEvent, async (change) => {
      if (String(change.orderId) !== String(manager.orderData.order_id)) return;
      // If the mall has refused the change and the order's status is still the same, the page stays open.
      if (!isRefusal(change) || !(await this.isStillSo(manager))) this.route.close();
    });
  }

  /**
   * Returns false if the order's status is no longer the one shown here. The caller then closes this page, because
   * `manager` comes from the order list and keeps the old status.
   */
  private async isStillSo(manager: MaterialOrderDataManager) {
    const now = await manager.getOrderDetail(silently);
    const states = ['order_status', 'pay_status', 'shipping_status'] as const;
    // If the status can't be loaded, for example because the login has expired, the page stays open.
    return !now || states.every((key) => now[key] === this.order.value?.[key]);
  }

  build() {
    const { manager } = this.props;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="订单详情" />}
        body={
          manager && <LoadedView of={this.order}>{(order) => this.buildOrder(manager, order)}</LoadedView>
        }
        bottomBar={
          this.order.value && (
            <ZelvoOrderBottomButtonView order={this.order.value} type={manager!.orderStatusType} />
          )
        }
      />
    );
  }

  private buildOrder(manager: MaterialOrderDataManager, order: MaterialOrderDetailModel) {
    const status = manager.orderStatusType;
    return (
      <ScrollView class="h-full">
        <OrderDetialStatusView status={status} order={order} />
        <ZelvoOrderAddressInformationView order={order} />
        <ZelvoOrderGoodsView manager={manager} order={order} />
        <ZelvoOrderPriceView order={order} status={status} />
        <ZelvoOrderInformationView order={order} />
        <div class="h-5" />
      </ScrollView>
    );
  }
}

interface BlockProps {
  order: MaterialOrderDetailModel;
}

function ZelvoOrderAddressInformationView({ order }: BlockProps) {
  return (
    <ZelvoCardShapedContainer class="flex items-center gap-3 px-[15px] py-3.5 text-sm">
      <AssetImage src={ZelvoThemeAssets.usePictures('icon_qorbix_shoplist_guide')} class="size-5" />
      <div class="min-w-0">
        <div class="flex flex-wrap gap-x-5 text-[15px] font-medium text-TextBlackColor">
          <span>{order.consignee}</span>
          <span>{ZelvoCommonFormatUtil.hideMobile(order.mobile ?? '')}</span>
        </div>
        <div class="mt-0.5">{order.address}</div>
      </div>
    </ZelvoCardShapedContainer>
  );
}

const ZelvoOrderPriceView = ({ order, status }: BlockProps & { status: OrderStatusType }) => (
  <Rows rows={priceRows(order, status)} />
);

const ZelvoOrderInformationView = ({ order }: BlockProps) => <Rows rows={informationRows(order)} />;

function Rows({ rows }: { rows: ZelvoNormalListCellModel[] }) {
  return (
    <ZelvoCardShapedContainer class="px-[15px] py-2 text-[13px]">
      {rows.map(({ title, value = '', tag }) => (
        <div key={title} class="flex min-h-8 items-center">
          <span class="shrink-0">{title}</span>
          <span class="min-w-0 grow pl-3 text-right font-medium text-TextBlackColor">{value}</span>
          {tag === 'copy' && (
            <Tappable class="-mr-2 shrink-0 p-2" onTap={() => copyAndTell(value)}>
              <div class="rounded-full bg-CommonBGColor px-2.5 py-0.5 text-[11px]">{S.order_detail_copy}</div>
            </Tappable>
          )}
        </div>
      ))}
    </ZelvoCardShapedContainer>
  );
}
