import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { Id } from '@/models/json';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

interface SuggestedGoods {
  goods_id?: Id;
  goods_name?: string;
  goods_thumb?: string;
  /** Both prices include the currency sign. */
  shop_price_formated?: string;
  market_price_formated?: string;
}

/** Shows suggested products, two per row. */
export const ZelvoHomeSuggestGoodsView = ({ goods }: { goods: SuggestedGoods[] }) => (
  <div class="grid grid-cols-2 gap-2.5 bg-CommonBGColor px-2.5 not-empty:py-[5px]">
    {goods.map((one) => (
      <ZelvoSuggestGoodsListCellView key={one.goods_id} goods={one} />
    ))}
  </div>
);

export function ZelvoSuggestGoodsListCellView({ goods }: { goods: SuggestedGoods }) {
  const open = () => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods.goods_id} />);
  return (
    <Tappable data-suggested class="overflow-hidden rounded-[5px] bg-WhiteColor" onTap={open}>
      <ZelvoCacheNetImageView url={goods.goods_thumb} class="aspect-square w-full" />
      <div class="flex min-h-[90px] flex-col justify-between p-2.5 pt-1.5">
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
