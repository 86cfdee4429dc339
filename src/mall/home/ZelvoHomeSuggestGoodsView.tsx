import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { OLCartRecommentGoods } from '@/mall/cart/OLCartModel';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

/** Suggested goods, two in a row. */
export function ZelvoHomeSuggestGoodsView({ goods }: { goods: OLCartRecommentGoods[] }) {
  return (
    <div class="grid grid-cols-2 gap-2.5 bg-CommonBGColor px-2.5 not-empty:py-[5px]">
      {goods.map((one) => (
        <ZelvoSuggestGoodsListCellView key={one.goods_id} goods={one} />
      ))}
    </div>
  );
}

function ZelvoSuggestGoodsListCellView({ goods }: { goods: OLCartRecommentGoods }) {
  const open = () =>
    pageStack.push(
      <pages.ZelvoGoodsDetailPage goodsId={goods.goods_id} activityType="GENERAL_GOODS" isFromModule />,
    );
  return (
    <Tappable data-suggested class="overflow-hidden rounded-[5px] bg-WhiteColor" onTap={open}>
      <ZelvoCacheNetImageView url={goods.goods_thumb} class="aspect-square w-full" />
      <div class="flex h-[90px] flex-col justify-between p-2.5 pt-1.5">
        <ZelvoText textColorType="title" fontSize={14} maxLines={2}>
          {goods.goods_name}
        </ZelvoText>
        <div class="flex items-baseline gap-1.5">
          <ZelvoText textColorType="money">{goods.shop_price_formated}</ZelvoText>
          <ZelvoText class="line-through" textColorType="description" fontSize={12}>
            {goods.market_price_formated}
          </ZelvoText>
        </div>
      </div>
    </Tappable>
  );
}
