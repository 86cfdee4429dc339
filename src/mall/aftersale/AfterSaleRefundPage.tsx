import { closeWhenAccepted } from '@/common/changes/closeWhenAccepted';
import { Results } from '@/common/changes/Results';
import { FormRow, FormRows } from '@/common/FormRow';
import { LockedFields } from '@/common/LockedFields';
import { PickHelper } from '@/common/PickHelper';
import { PhotoForm } from '@/common/photos/PhotoForm';
import { PhotoUploads } from '@/common/photos/PhotoUploads';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { AfterSaleRequest } from './AfterSaleRequest';
import { AfterSaleUpLoadPhotoView } from './AfterSaleUpLoadPhotoView';
import type { AfterSaleApplyInfoModel, AfterSaleType } from './afterSaleModels';
import { BottomButton } from './BottomButton';
import { GoodsHead } from './GoodsHead';

interface AfterSaleRefundPageProps {
  info: Pick<AfterSaleApplyInfoModel, 'goods_thumb' | 'goods_name' | 'money_paid'>;
  goodsId: string;
  orderId: string;
  type: AfterSaleType;
}

/**
 * If the response to a submitted application is lost, leads the shopper to the order list. The list shows whether the
 * mall has received the application.
 */
export const applicationResults = new Results('查看订单', backToOrders);

/** The form for requesting a refund or return. After submitting it, the shopper returns to the order list. */
export const AfterSaleRefundPage = view(() => new AfterSaleRefundPageState());

class AfterSaleRefundPageState extends ViewState<AfterSaleRefundPageProps> {
  private reasons = new Loaded(() =>
    new AfterSaleRequest().getReasonList(this.props.orderId, this.props.type),
  );
  private reasonId?: string;
  private reason = new TextController();
  private remark = new TextController();
  private photos: string[] = [];
  private uploads = new PhotoUploads(this.lifetime, { many: true });
  private form = new PhotoForm(this.uploads);

  override initState() {
    this.reasons.reload();
    const { orderId, goodsId } = this.props;
    const isMeant = (change: OrderListRefreshEvent) =>
      change.orderId === orderId && change.subject === goodsId;
    const close = () => this.after(1000, () => this.route.isOpen && backToOrders());
    closeWhenAccepted(this, OrderListRefreshEvent, isMeant, close);
  }

  private chooseReason = oneAtATime(async () => {
    const reasons = await ZelvoBaseApp.whileLoading(this.reasons.latest());
    if (!reasons?.length || !this.isOnTop) return;
    PickHelper.openModalPicker({
      columns: [reasons.map(({ cause_name = '' }) => cause_name)],
      onConfirm: ([index = 0]) => {
        this.reason.text = reasons[index]!.cause_name ?? '';
        this.reasonId = String(reasons[index]!.cause_id);
      },
    });
  });

  private submit() {
    const { reasonId } = this;
    if (reasonId === undefined) ZelvoBaseApp.showAndDismiss('normal', '请选择售后理由');
    else if (this.remark.text === '') ZelvoBaseApp.showAndDismiss('normal', '请填写备注说明');
    else this.form.submit(() => this.apply(reasonId));
  }

  private async apply(reason_id: string) {
    const { orderId, goodsId, type } = this.props;
    const application = {
      orderid: orderId,
      goods_id: goodsId,
      reason_id,
      remark: this.remark.text,
      imgurl: this.photos.join(),
    };
    if (await new AfterSaleRequest()[type](application, applicationResults))
      ZelvoBaseApp.showAndDismiss('success', '提交成功，等待审核');
  }

  build() {
    const { info, type } = this.props;
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={type === 'refund' ? '申请退款' : '申请退货'} elevation={1} />}
        body={
          <ScrollView class="h-full">
            <GoodsHead thumb={info.goods_thumb} name={info.goods_name} />
            <div class="h-2.5" />
            <LockedFields while={this.form.busy}>
              <FormRows>
                <FormRow
                  label="售后理由"
                  hint="请选择"
                  controller={this.reason}
                  isTextAtEnd
                  onTap={this.chooseReason}
                />
              </FormRows>
              <div class="h-2.5" />
              <FormRows>
                <div class="flex h-[50px] items-center justify-between text-sm">
                  退款金额
                  <span class="text-base font-medium text-ValueOrangeColor">￥{info.money_paid}</span>
                </div>
                <FormRow label="备注说明" hint="请填写备注说明" controller={this.remark} isTextAtEnd />
              </FormRows>
              <div class="h-2.5" />
              <AfterSaleUpLoadPhotoView photos={this.photos} uploads={this.uploads} />
            </LockedFields>
          </ScrollView>
        }
        bottomBar={<BottomButton text="提交" onTap={() => this.submit()} />}
      />
    );
  }
}

/**
 * Returns to the order list. After a payment, the route of this list is named "materialOrderPage". A list that the
 * app has opened is the first page on the stack.
 */
function backToOrders() {
  if (!pageStack.backTo('OrderListPage') && !pageStack.backTo('materialOrderPage')) pageStack.backToFirst();
}
