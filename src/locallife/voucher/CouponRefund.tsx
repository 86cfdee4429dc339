import { askForList, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { closeWhenAccepted } from '@/common/changes/closeWhenAccepted';
import { Results } from '@/common/changes/Results';
import { LoadedView } from '@/common/LoadedView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { DiscountCardOrderModel, Goods } from '@/locallife/models/DiscountCardOrderModel';
import { isObject } from '@/models/json';
import { id, int, keys, strictRecord, text } from '@/models/record';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { showAlert } from '@/toolkit/showAlert';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { VoucherCard } from './VoucherCard';

/** A reason that the shopper can give for a refund. */
class OrderAftersaleReasonModel extends strictRecord({
  cause_id: id,
  cause_name: text,
  ...keys(int, 'is_show parent_id sort_order'),
}) {}

/** The form for requesting a refund for unused vouchers. */
export const CouponRefund = view(() => new CouponRefundState());

class CouponRefundState extends ViewState<{ goods?: Goods; order: DiscountCardOrderModel }> {
  private reasons = new Loaded(() =>
    askForList(
      OrderAftersaleReasonModel,
      'order/aftersale/reason',
      { orderid: this.props.goods?.order_id, type: 3 },
      { failure: '请求失败' },
    ),
  );
  private selected = 0;

  override initState() {
    this.reasons.reload();
    const { order_id } = this.props.order;
    closeWhenAccepted(this, OrderListRefreshEvent, ({ orderId }) => orderId === order_id);
  }

  private refund = async () => {
    const reason = this.reasons.value?.[this.selected];
    if (!reason) {
      ZelvoBaseApp.showAndDismiss('normal', '未选择原因');
      return;
    }
    const { order_id } = this.props.order;
    const application = call('order/aftersale/create', {
      orderid: order_id,
      cargo_status: 0,
      reason_id: reason.cause_id,
      return_type: 3,
      remark: '',
      type: 'virtual',
    });
    const request = await change(new OrderListRefreshEvent(order_id, 'voucher refund'), application, {
      question: () =>
        showAlert({
          title: '退款',
          message: '正在进行卡券退款申请，确定退款吗？',
          buttons: [{ text: '再想想' }, { text: '退款' }],
        }).closed,
      results: new Results('查看订单'),
    });
    const data = request?.getData();
    if (isObject(data) && data.msg) ZelvoBaseApp.showAndDismiss('normal', String(data.msg));
  };

  build() {
    const { goods, order } = this.props;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="申请退款" />}
        body={
          <ScrollView class="h-full">
            <VoucherCard shop="店铺" state="未使用" goods={goods} />
            <ZelvoCardShapedContainer class="px-[15px]">
              <LoadedView of={this.reasons}>{(reasons) => this.choice(reasons)}</LoadedView>
            </ZelvoCardShapedContainer>
            <ZelvoCardShapedContainer class="flex items-center justify-between gap-3 px-[15px] py-3 text-sm text-TextBlackColor">
              <div>
                退款金额
                <div class="mt-0.5 text-xs text-TextHintColor">预计7个工作日内原路退还</div>
              </div>
              <div class="text-base text-TextRedColor">{order.total_amount_formated}</div>
            </ZelvoCardShapedContainer>
            <Tappable
              class="mx-2.5 my-6 rounded-full bg-RedButtonColor text-center leading-11 text-white"
              onTap={this.refund}
            >
              申请退款
            </Tappable>
          </ScrollView>
        }
      />
    );
  }

  private choice(reasons: OrderAftersaleReasonModel[]) {
    return (
      <div role="radiogroup" aria-label="退款原因" class="divide-y divide-hairline">
        {reasons.map(({ cause_id, cause_name }, index) => {
          const isSelected = index === this.selected;
          return (
            <Tappable
              key={cause_id}
              role="radio"
              aria-checked={isSelected}
              class="flex min-h-12 items-center justify-between gap-3 text-sm text-TextBlackColor"
              onTap={() => this.setState(() => (this.selected = index))}
            >
              {cause_name}
              <AssetImage
                src={
                  isSelected ? R.assetsImagesOrluneIconCardSelected : R.assetsImagesOrluneIconCardUnselected
                }
                class="size-[18px]"
              />
            </Tappable>
          );
        })}
      </div>
    );
  }
}
