import { closeWhenAccepted } from '@/common/changes/closeWhenAccepted';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoListCellView } from '@/kit/ZelvoListCellView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import type { MaterialOrderGoodsModel } from '@/mall/orders/MaterialOrderDetailModel';
import type { OrderStatusType } from '@/mall/orders/MaterialOrderModel';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { latestTap } from '@/toolkit/latestTap';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { AfterSaleRefundPage } from './AfterSaleRefundPage';
import { AfterSaleRequest } from './AfterSaleRequest';
import type { AfterSaleApplyStatusModel, AfterSaleType } from './afterSaleModels';
import { GoodsHead } from './GoodsHead';

interface AfterSaleTypePageProps {
  goods: MaterialOrderGoodsModel;
  status: OrderStatusType;
  orderId: string;
}

interface Choice {
  icon: string;
  title: string;
  subTitle: string;
  /** The field in the mall's response that is true if this choice is allowed. */
  flag: keyof Pick<AfterSaleApplyStatusModel, 'return_money' | 'return_goods'>;
  refusal: string;
}

const choices: Record<AfterSaleType, Choice> = {
  refund: {
    icon: R.assetsImagesOrluneOrderRefund,
    title: '我要退款(无需退货)',
    subTitle: '未收到货，或与商家协商一致只退款不退货',
    flag: 'return_money',
    refusal: '暂不支持仅退款',
  },
  returnGoods: {
    icon: R.assetsImagesOrluneOrderReturnGoods,
    title: '我要退货退款',
    subTitle: '已收到货，需要退还收到的货物',
    flag: 'return_goods',
    refusal: '暂不支持退货',
  },
};

/**
 * A page where the shopper chooses whether to return the goods or to get a refund without a return. For some order
 * statuses, only one of these choices is offered.
 */
export const AfterSaleTypePage = view(() => new AfterSaleTypePageState());

class AfterSaleTypePageState extends ViewState<AfterSaleTypePageProps> {
  private allowed = new Loaded(() =>
    new AfterSaleRequest().afterSaleStatus(this.props.orderId, this.goodsId),
  );

  private get goodsId() {
    return String(this.props.goods.goods_id);
  }

  override initState() {
    this.allowed.reload();
    closeWhenAccepted(this, OrderListRefreshEvent, ({ orderId }) => String(orderId) === this.props.orderId);
  }

  private choose = latestTap(
    async (type: AfterSaleType) => {
      const allowed = await ZelvoBaseApp.whileLoading(this.allowed.latest());
      if (!allowed || !this.isOnTop) return undefined;
      const { flag, refusal } = choices[type];
      if (allowed[flag])
        return new AfterSaleRequest().afterSaleAppleyInfo(this.props.orderId, this.goodsId, type);
      ZelvoBaseApp.showAndDismiss('normal', refusal);
      return undefined;
    },
    (info, type) => {
      if (!info || !this.isOnTop) return;
      const { orderId } = this.props;
      pageStack.push(
        <AfterSaleRefundPage info={info} goodsId={this.goodsId} orderId={orderId} type={type} />,
      );
    },
  );

  build() {
    const { goods, status } = this.props;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="申请售后" />}
        body={
          <>
            <GoodsHead thumb={goods.goods_thumb} name={goods.goods_name} />
            {status !== 'unevaluate' && this.buildChoice('refund')}
            {status !== 'awaitShip' && this.buildChoice('returnGoods')}
          </>
        }
      />
    );
  }

  private buildChoice(type: AfterSaleType) {
    const { icon, title, subTitle } = choices[type];
    return (
      <Tappable onTap={() => this.choose(type)}>
        <ZelvoCardShapedContainer class="h-[72px]">
          <ZelvoListCellView
            isShowRightArrow
            iconView={<AssetImage src={icon} class="size-[25px]" />}
            title={
              <ZelvoText textColorType="title" fontSize={15}>
                {title}
              </ZelvoText>
            }
            subTitle={
              <ZelvoText class="mt-0.5" textColorType="description" fontSize={12} maxLines={2}>
                {subTitle}
              </ZelvoText>
            }
          />
        </ZelvoCardShapedContainer>
      </Tappable>
    );
  }
}
