import { fetched } from '@/common/fetched';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { RoundButtonWidget } from '@/kit/RoundButtonWidget';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { SplitLineWidget } from '../common/SplitLineWidget';
import { SwappedGoods, SwapTitle } from '../common/SwappedGoods';
import type { X } from '../models/BarterOrderListModel';
import {
  canAnswer,
  canConfirmReceipt,
  canShip,
  changeOrderState,
  type OrderProps,
  sellerProgress,
  shipped,
  starterProgress,
} from './orderSteps';
import { StepButton } from './StepButton';

interface BarterOrderCellProps extends OrderProps {
  order: X;
  onTap: () => void;
}

/** A list row for an exchange. It shows the other side's progress, and buttons for the shopper's next steps. */
export function BarterOrderCell({ order, stillValid, onTap }: BarterOrderCellProps) {
  return (
    <div data-order class="pb-2.5">
      <Tappable class="bg-WhiteColor" onTap={() => onTap()}>
        <div class="flex min-h-10 items-center gap-x-[5px] px-[15px] text-sm">
          <AssetImage src={R.assetsImagesIconZupoDingdnanh} class="h-[15.5px] w-[13px]" />
          <span class="min-w-0 grow text-TextHintColor">订单号：{order.order_sn}</span>
          <span class="text-right text-barter">
            {order.seller === 0 ? sellerProgress(order) : starterProgress(order)}
          </span>
        </div>
        <SplitLineWidget />
        <SwapTitle text="换入" />
        <SwappedGoods showIcon picture={order.goods_img?.[0]} name={order.title} price={order.shield_price}>
          <Count number={order.number} />
        </SwappedGoods>
        <GivenGoods order={order} />
        <Steps order={order} stillValid={stillValid} />
      </Tappable>
    </div>
  );
}

const Count = ({ number = 0 }: { number?: number }) => (
  <ZelvoText textColorType="description" fontSize={12}>
    共{number}件
  </ZelvoText>
);

function GivenGoods({ order: { user_goods, price = '0.00', number = 0 } }: { order: X }) {
  const hasUnits = Number(price) > 0;
  if (!user_goods && !hasUnits) return null;
  return (
    <>
      <SplitLineWidget />
      <SwapTitle text="换出" />
      {user_goods && (
        <SwappedGoods
          showIcon
          picture={user_goods.goods_img?.[0]}
          name={user_goods.title}
          price={user_goods.price}
        >
          <Count number={user_goods.user_goods_num} />
        </SwappedGoods>
      )}
      {user_goods && hasUnits && <SplitLineWidget />}
      {hasUnits && (
        <div class="flex min-h-10 flex-wrap items-center justify-between px-[19px] text-[15px] text-TextBlackColor">
          <span>共{number}件商品</span>
          <span>
            换出衡值豆：<span class="text-[#f44336]">{price}</span>
          </span>
        </div>
      )}
    </>
  );
}

function Steps(props: OrderProps) {
  const { order } = props;
  const ship = () =>
    changeOrderState(props, { status: shipped }, async (step) => {
      const code = await fetched(import('./CustomInputDialog'));
      if (!code) return false;
      step.courier_number = await code.askForWaybill();
      if (!step.courier_number) ZelvoBaseApp.showAppToast('normal', '请输入快递单号');
      return step.courier_number;
    });
  return (
    <div class="flex flex-wrap justify-end gap-2.5 px-[15px] not-empty:border-t not-empty:border-hairline not-empty:py-2.5">
      {canAnswer(order) && (
        <>
          <StepButton step="refuse" {...props} />
          <StepButton step="agree" {...props} />
        </>
      )}
      {canConfirmReceipt(order) && <StepButton step="confirmReceipt" {...props} />}
      {canShip(order) && <RoundButtonWidget text="填写单号" onTap={ship} />}
    </div>
  );
}
