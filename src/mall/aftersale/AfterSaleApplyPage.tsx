import type { ComponentChildren } from 'preact';
import { settle } from '@/common/changes/change';
import { follow } from '@/common/changes/follow';
import { LoadedView } from '@/common/LoadedView';
import { followUser } from '@/common/onOtherUser';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { LogisticsPage } from '@/mall/orders/LogisticsPage';
import { isObject } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';
import { AfterSaleLogisticsPage } from './AfterSaleLogisticsPage';
import { AfterSaleRefundPage, applicationResults } from './AfterSaleRefundPage';
import { AfterSaleRefreshEvent, AfterSaleRequest } from './AfterSaleRequest';
import type { AfterSaleApplyModel, AfterSaleType } from './afterSaleModels';
import { type ApplicationAction, applicationAction } from './applicationAction';
import { BottomButton } from './BottomButton';
import { GoodsHead } from './GoodsHead';

interface AfterSaleApplyPageProps {
  type: AfterSaleType;
  orderId: string;
  goodsId: string;
}

/** Shows the status of an application for a refund or return, and a button for the next step. */
export const AfterSaleApplyPage = view(() => new AfterSaleApplyPageState());

class AfterSaleApplyPageState extends ViewState<AfterSaleApplyPageProps> {
  private application = new Loaded(() =>
    new AfterSaleRequest().getAfterSaleApplyDetail(this.props.orderId, this.props.goodsId),
  );

  override initState() {
    // The title also depends on the application, but is outside the `LoadedView`. So redraw the whole page.
    this.redrawWith(this.application);
    this.application.reload();
    follow(this, AfterSaleRefreshEvent, this.application);
    followUser(this, this.application);
  }

  /**
   * Returns the type that the mall has stored for the application. If that type is unknown, returns `props.type`, which
   * is a guess based on the order's status.
   */
  private get type(): AfterSaleType {
    const { return_type } = this.application.value ?? {};
    if (return_type === 3) return 'refund';
    return return_type === 1 ? 'returnGoods' : this.props.type;
  }

  private act(does: ApplicationAction['does'], application: AfterSaleApplyModel) {
    // This page has shown the shopper that the mall has received their application. So if they apply again, don't warn
    // them about a duplicate.
    if (this.application.state === 'there')
      settle(new OrderListRefreshEvent(this.props.orderId, this.props.goodsId), applicationResults);
    switch (does) {
      case 'withdraw':
        return this.withdraw(application);
      case 'applyAgain':
        return this.applyAgain(application);
      case 'enterShipment':
        return pageStack.push(<AfterSaleLogisticsPage retId={String(application.ret_id)} />);
      case 'showShipment':
        return pageStack.push(<LogisticsPage />);
    }
  }

  private async withdraw({ order_id, ret_id }: AfterSaleApplyModel) {
    if (await new AfterSaleRequest().cancelApply(String(order_id), String(ret_id))) this.route.close();
  }

  private applyAgain({ goods_thumb, goods_name, should_return }: AfterSaleApplyModel) {
    const info = { goods_thumb, goods_name, money_paid: should_return };
    pageStack.push(<AfterSaleRefundPage {...this.props} type={this.type} info={info} />);
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={this.type === 'refund' ? '退款详情' : '退货详情'} />}
        body={
          <LoadedView of={this.application}>{(application) => this.buildApplication(application)}</LoadedView>
        }
      />
    );
  }

  private buildApplication(application: AfterSaleApplyModel) {
    const { type } = this;
    const action = applicationAction(type, application);
    return (
      <div class="flex h-full flex-col">
        <ScrollView class="grow">
          <AfterSaleDetailStatusView title={application.msg} />
          {application.return_status === 6 && application.return_msg && (
            <Card>
              <Row label="拒绝理由">{application.return_msg}</Row>
            </Card>
          )}
          {type === 'returnGoods' && <ReturnOfGoods application={application} />}
          <ApplicationData type={type} application={application} />
          <div class="h-5" />
        </ScrollView>
        {action && <BottomButton text={action.text} onTap={() => this.act(action.does, application)} />}
      </div>
    );
  }
}

function AfterSaleDetailStatusView({ title }: { title?: string }) {
  return (
    <div
      class="flex min-h-[72px] items-center bg-ThemeColor bg-cover bg-center px-[15px] py-2 text-lg font-medium text-white"
      style={{ backgroundImage: `url("${R.assetsImagesOrluneOrderBackImg}")` }}
    >
      {title}
    </div>
  );
}

/**
 * Shows the return address once the store has agreed to the return. After the shopper has sent the goods, shows the
 * refund amount and the tracking number instead.
 */
function ReturnOfGoods({ application }: { application: AfterSaleApplyModel }) {
  const { agree_apply = 0, is_invoice_no } = application;
  if (is_invoice_no === 1)
    return agree_apply === 1 ? (
      <Card>
        <Row label="退款金额">
          <span class="text-base text-ValueOrangeColor">￥{application.should_return}</span>
        </Row>
        <Row label="快递单号">{application.back_invoice_no}</Row>
      </Card>
    ) : null;
  if (agree_apply === 0) return null;
  const { p_addressee, p_phone, p_country, p_province, p_address } = application;
  return (
    <Card>
      <div class="py-1 text-sm text-ValueOrangeColor">请尽快将需退款的货物邮寄以下地址</div>
      <div class="flex items-center gap-3 py-2 text-sm">
        <AssetImage src={R.assetsImagesOrluneBlueLocation} class="size-5" />
        <div class="min-w-0">
          <div class="text-[15px] font-medium text-TextBlackColor">
            {p_addressee}&ensp;{p_phone}
          </div>
          <div class="mt-0.5">{p_country + p_province + p_address}</div>
        </div>
      </div>
    </Card>
  );
}

function ApplicationData({ type, application }: { type: AfterSaleType; application: AfterSaleApplyModel }) {
  const kind = type === 'refund' ? '退款' : '退货';
  const photos = application.img_url ?? [];
  return (
    <Card>
      <div class="py-1 text-[15px] font-medium text-TextBlackColor">{kind}信息</div>
      <div class="-mx-[15px]">
        <GoodsHead thumb={application.goods_thumb} name={application.goods_name} />
      </div>
      <Row label={`${kind}原因`}>{application.cause_id}</Row>
      <Row label="退款金额">{application.should_return}</Row>
      <Row label="申请件数">{application.goods_number}</Row>
      <Row label="申请时间">{application.apply_time}</Row>
      <Row label={`${kind}单号`}>{application.return_sn}</Row>
      <Row label={`${kind}说明`}>{application.remark}</Row>
      <Row label={`${kind}凭证`}>
        {photos.length > 0 && (
          <div class="flex flex-wrap justify-end gap-2 py-1">
            {photos.map((photo, index) => (
              <ZelvoCacheNetImageView key={index} url={addressOf(photo)} class="size-[60px] rounded-[5px]" />
            ))}
          </div>
        )}
      </Row>
    </Card>
  );
}

const addressOf = (photo: unknown) =>
  isObject(photo) && typeof photo.img_file === 'string' ? photo.img_file : undefined;

const Card = ({ children }: { children: ComponentChildren }) => (
  <ZelvoCardShapedContainer class="px-[15px] py-2">{children}</ZelvoCardShapedContainer>
);

function Row({ label, children }: { label: string; children: ComponentChildren }) {
  return (
    <div class="flex min-h-8 items-center gap-4 text-[13px]">
      <span class="shrink-0">{label}</span>
      <div class="min-w-0 grow text-right text-TextBlackColor">{children}</div>
    </div>
  );
}
