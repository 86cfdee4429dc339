import { GoodsLine } from '@/common/GoodsLine';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoText } from '@/kit/ZelvoText';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import type { Id } from '@/models/json';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import type { MaterialOrderDataManager } from './MaterialOrderDataManager';
import type { MaterialOrderDetailModel, MaterialOrderGoodsModel } from './MaterialOrderDetailModel';

interface ZelvoOrderGoodsViewProps {
  manager: MaterialOrderDataManager;
  order: MaterialOrderDetailModel;
}

/** The products in an order. Products that can be refunded or returned have a button for that. */
export function ZelvoOrderGoodsView({ manager, order }: ZelvoOrderGoodsViewProps) {
  const { goods = [], shop_name } = manager.orderData;
  return (
    <ZelvoCardShapedContainer class="px-[15px] py-3">
      <div class="flex items-center gap-1.5">
        <AssetImage
          src={ZelvoThemeAssets.usePictures('icon_qorbix_submitorder_storetag')}
          color="var(--color-ThemeColor)"
          class="size-5"
        />
        <ZelvoText class="font-medium" textColorType="title" fontSize={14} maxLines={1}>
          {shop_name}
        </ZelvoText>
      </div>
      {goods.map(({ goods_id }, index) => {
        const line = order.goods?.[index];
        return (
          line && (
            <Tappable key={index} data-goods onTap={() => openGoods(goods_id)}>
              <ZelvoMyOrderDetailGoodsGroupCellView manager={manager} goods={line} />
            </Tappable>
          )
        );
      })}
    </ZelvoCardShapedContainer>
  );
}

function openGoods(goodsId?: Id) {
  pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goodsId} />);
}

interface OrderGoodsProps extends Pick<ZelvoOrderGoodsViewProps, 'manager'> {
  goods: MaterialOrderGoodsModel;
}

function ZelvoMyOrderDetailGoodsGroupCellView(props: OrderGoodsProps) {
  const { goods_thumb, goods_name, goods_price_formated = '0.0', goods_number = '' } = props.goods;
  return (
    <div class="pt-3">
      <GoodsLine
        thumb={goods_thumb}
        name={goods_name}
        nameLines={3}
        price={goods_price_formated}
        number={`x${goods_number}`}
      >
        {mayReturn(props) && <AfterSaleLink {...props} />}
      </GoodsLine>
    </div>
  );
}

function mayReturn({ manager, goods }: OrderGoodsProps) {
  const { is_return = 0 } = goods;
  return (
    ['awaitShip', 'unevaluate', 'finished', 'returnGoods'].includes(manager.orderStatusType) ||
    is_return !== 0
  );
}

function AfterSaleLink(props: OrderGoodsProps) {
  const hasApplied = props.goods.return_status === 1;
  return (
    <Tappable
      class="-mr-2 self-end px-2 py-1.5"
      onTap={() => (hasApplied ? openApplication(props) : apply(props))}
    >
      <div class="rounded-full border border-[#808080]/60 px-3 py-1 text-xs">
        {hasApplied ? '售后详情' : '申请售后'}
      </div>
    </Tappable>
  );
}

function openApplication({ manager, goods }: OrderGoodsProps) {
  const { order_id, shipping_status } = manager.orderData;
  pageStack.push(
    <pages.AfterSaleApplyPage
      type={shipping_status === '已收货' ? 'returnGoods' : 'refund'}
      orderId={String(order_id)}
      goodsId={String(goods.goods_id)}
    />,
  );
}

function apply({ manager: { orderData, orderStatusType }, goods }: OrderGoodsProps) {
  pageStack.push(
    <pages.AfterSaleTypePage goods={goods} status={orderStatusType} orderId={String(orderData.order_id)} />,
  );
}
