import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import { Countdown } from '@/toolkit/Countdown';
import { ViewState, view } from '@/toolkit/view';
import type { MaterialOrderDetailModel } from './MaterialOrderDetailModel';
import type { OrderStatusType } from './MaterialOrderModel';

interface OrderDetialStatusViewProps {
  status: OrderStatusType;
  order: MaterialOrderDetailModel;
}

type Look = [icon: string, title: string, description: string];

const looks: Partial<Record<OrderStatusType, Look>> = {
  awaitPay: [R.assetsImagesOrluneOrderTime, '等待买家付款', '待付款金额￥'],
  paying: [R.assetsImagesOrluneOrderTime, '支付确认中', '您已通过微信付款，商城正在确认'],
  awaitShip: [R.assetsImagesOrluneOrderWate, '待发货', '备货中，您的商品将很快发货'],
  shipped: [R.assetsImagesOrluneOrderWate, '待收货', '您的商品已经发货了'],
  unevaluate: [R.assetsImagesOrluneOrderOut, '待点评', '收货成功，期待与您再次相见'],
  finished: [R.assetsImagesOrluneOrderDone, '已完成', '收货成功，期待与您再次相见'],
  returnGoods: [R.assetsImagesOrluneOrderDone, '售后服务', '期待与您再次相见'],
};

/** Shows the status of an order. For an unpaid order, also shows the time left to pay. */
export const OrderDetialStatusView = view(() => new OrderDetialStatusViewState());

class OrderDetialStatusViewState extends ViewState<OrderDetialStatusViewProps> {
  private timeLeft = new Countdown();

  private get deadline() {
    const { status, order } = this.props;
    return status === 'awaitPay' ? order.order_cancel_time : undefined;
  }

  override initState() {
    if (this.deadline === undefined) return;
    this.redrawWith(this.timeLeft);
    this.own(() => this.timeLeft.stop());
    this.timeLeft.start(this.deadline - Date.now() / 1000);
  }

  build() {
    const { status, order } = this.props;
    const [icon = '', title, description] = looks[status] ?? [];
    return (
      <div
        class="flex min-h-[110px] items-center gap-3 bg-ThemeColor bg-cover bg-center px-5 py-4 text-white"
        style={{ backgroundImage: `url("${R.assetsImagesOrluneOrderBackImg}")` }}
      >
        <AssetImage src={icon} class="size-7" />
        <div class="text-[13px]">
          <div class="text-lg font-bold">{title}</div>
          <div>
            {description}
            {status === 'awaitPay' && order.order_amount}
          </div>
          {this.deadline !== undefined && <div class="tabular-nums">{timeLeftText(this.timeLeft.value)}</div>}
        </div>
      </div>
    );
  }
}

function timeLeftText(seconds: number) {
  const minutes = Math.trunc(seconds / 60);
  return `剩余${Math.trunc(minutes / 60)}小时${minutes % 60}分${seconds % 60}秒`;
}
