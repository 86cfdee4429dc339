import { GoodsLine } from '@/common/GoodsLine';
import { R } from '@/kit/R';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import type { MaterialOrderDataManager } from './MaterialOrderDataManager';
import type { OrderListGoodsModel } from './MaterialOrderModel';
import { ZelvoMyOrderListCellBottomMenuView } from './ZelvoMyOrderListCellBottomMenuView';

interface ZelvoMyOrderListCellViewProps {
  manager: MaterialOrderDataManager;
  onTap: () => void;
}

/** A row in a list of orders. */
export function ZelvoMyOrderListCellView({ manager, onTap }: ZelvoMyOrderListCellViewProps) {
  const order = manager.orderData;
  return (
    <Tappable data-order={order.order_id} onTap={onTap}>
      <ZelvoCardShapedContainer class="px-[15px] py-3">
        {order.shop_name && (
          <div class="mb-1 flex items-center gap-1.5">
            <AssetImage src={R.assetsImagesOrluneOrderStoreIcon} class="size-[22px]" />
            <ZelvoText class="font-medium" textColorType="title" fontSize={15} maxLines={1}>
              {order.shop_name}
            </ZelvoText>
          </div>
        )}
        <div class="flex items-center gap-3 border-b border-hairline pb-2.5">
          <ZelvoText class="grow" textColorType="description" fontSize={13} maxLines={1}>
            {order.add_time}
          </ZelvoText>
          <ZelvoText class="shrink-0 text-ValueOrangeColor" fontSize={14}>
            {manager.orderStatusText}
          </ZelvoText>
        </div>
        {order.goods?.map((goods, index) => (
          <ZelvoMyOrderListGoodsGroupCellView key={index} goods={goods} />
        ))}
        <div class="text-right text-xs text-TextHintColor">
          {order.shipping_fee_formated && (
            <>
              运费<span class="font-medium text-TextBlackColor">{order.shipping_fee_formated}</span>
            </>
          )}
          {order.shipping_fee_formated && order.goods_total_amount && '，'}
          {order.goods_total_amount && (
            <>
              合计金额
              <span class="text-sm font-medium text-TextRedColor">￥{order.goods_total_amount}</span>
            </>
          )}
        </div>
        <ZelvoMyOrderListCellBottomMenuView order={order} />
      </ZelvoCardShapedContainer>
    </Tappable>
  );
}

function ZelvoMyOrderListGoodsGroupCellView({ goods }: { goods: OrderListGoodsModel }) {
  const { goods_thumb, goods_name, goods_price_formated, goods_number = 0 } = goods;
  return (
    <div class="py-2.5">
      <GoodsLine
        thumb={goods_thumb}
        name={goods_name}
        price={goods_price_formated}
        number={`X${goods_number}`}
      />
    </div>
  );
}
