import { BarterOrderRefreshEvent } from '@/barter/api/barterOrderRequests';
import { askFor } from '@/common/ask';
import { asSeen } from '@/common/changes/asSeen';
import { follow } from '@/common/changes/follow';
import { LoadedView } from '@/common/LoadedView';
import { followUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { RoundButtonWidget } from '@/kit/RoundButtonWidget';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { Id } from '@/models/json';
import { FormField } from '@/toolkit/FormField';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { LogoAppBar } from '../common/LogoAppBar';
import { requestFailed } from '../common/requestFailed';
import { SplitLineWidget } from '../common/SplitLineWidget';
import { SwapTitle } from '../common/SwappedGoods';
import { BarterOrderDetailModel } from '../models/BarterOrderDetailModel';
import { OrderBanner, OrderInformation, OwnAddress } from './OrderParts';
import {
  canAnswer,
  canConfirmReceipt,
  canShip,
  changeOrderState,
  type OrderProps,
  progressOf,
  shipped,
} from './orderSteps';
import { StepButton } from './StepButton';
import { SwapGoodsWidget } from './SwapGoodsWidget';

/** The page with the details of an exchange, and buttons for the shopper's next steps. */
export const OrderDetailsPage = view(() => new OrderDetailsPageState());

class OrderDetailsPageState extends ViewState<{ orderid?: Id }> {
  private courierNumber = new TextController();
  private order = new Loaded(() =>
    askFor(
      BarterOrderDetailModel,
      'barter/order/detial',
      { token: ZelvoBaseApp.getToken(), orderid: this.props.orderid },
      requestFailed,
    ),
  );

  override initState() {
    this.order.reload();
    followUser(this, this.order);
    // The buttons are outside the `LoadedView`, so redraw the whole page when the order changes.
    this.redrawWith(this.order);
    follow(
      this,
      BarterOrderRefreshEvent,
      this.order,
      ({ orderId }) => orderId === this.order.value?.order_id,
    );
  }

  private async ship(order: OrderProps) {
    const courier_number = this.courierNumber.text;
    if (!courier_number) ZelvoBaseApp.showAppToast('normal', '请输入快递单号');
    else if (await changeOrderState(order, { status: shipped, courier_number }))
      ZelvoBaseApp.showAppToast('success', '发货成功');
  }

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<LogoAppBar />}
        body={<LoadedView of={this.order}>{(order) => this.content(order)}</LoadedView>}
        bottomBar={this.order.value && this.buttons(this.order.value)}
      />
    );
  }

  private content(order: BarterOrderDetailModel) {
    const { user_goods, pay_money } = order;
    return (
      <ScrollView class="h-full">
        <OrderBanner order={order} />
        <OwnAddress order={order} />
        <div class="my-2.5 bg-WhiteColor">
          <SwapTitle text="换入" />
          <SwapGoodsWidget
            goodsImg={order.goods_img?.[0]}
            goodsName={order.title}
            goodsPrice={order.price}
            goodsNum={order.number}
            noGoods={!order.title}
            payMoney={pay_money}
          />
        </div>
        <div class="my-2.5 bg-WhiteColor">
          <SwapTitle text="换出" />
          <SplitLineWidget />
          <SwapGoodsWidget
            goodsImg={user_goods?.goods_img}
            goodsName={user_goods?.title}
            goodsPrice={user_goods?.price}
            goodsNum={user_goods?.num}
            noGoods={!user_goods}
            payMoney={pay_money}
            showPayMoney
          />
        </div>
        {wantsWaybill(order) && this.waybill()}
        <OrderInformation order={order} />
      </ScrollView>
    );
  }

  private waybill() {
    return (
      <label class="my-2.5 flex items-center gap-2.5 bg-WhiteColor px-[19px] text-sm text-TextBlackColor">
        <span class="shrink-0">填写物流单号</span>
        <FormField class="h-11" controller={this.courierNumber} hint="请输入填写物流单号" />
      </label>
    );
  }

  private buttons(order: BarterOrderDetailModel) {
    const shown = { order, stillValid: asSeen(this.order, () => progressOf(this.order.value)) };
    const bothSent = order.pay_status === 2 && order.merch_pay_status === 2;
    const buttons = canAnswer(order) ? (
      <>
        <span class="mr-auto text-sm text-TextBlueColor">改价</span>
        <StepButton step="refuse" {...shown} />
        <StepButton step="agree" {...shown} />
      </>
    ) : canShip(order) ? (
      <RoundButtonWidget text="填写单号" onTap={() => this.ship(shown)} />
    ) : (
      bothSent && canConfirmReceipt(order) && <StepButton step="confirmReceipt" {...shown} />
    );
    return (
      buttons && (
        <div class="border-t border-hairline bg-WhiteColor">
          <div class="flex items-center justify-end gap-2.5 px-[15px] py-2.5">{buttons}</div>
        </div>
      )
    );
  }
}

/**
 * Returns whether to show the field for the waybill number. Buyers see the field even before they have paid, but the
 * button that submits the number only appears after the payment.
 */
const wantsWaybill = (order: BarterOrderDetailModel) =>
  canShip({ ...order, pay_status: order.pay_status || 1 });
