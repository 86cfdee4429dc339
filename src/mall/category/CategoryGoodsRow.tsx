import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import type { CategoryGoodsModel } from './CategoryGoodsList';

export function CategoryGoodsRow({ goods }: { goods: CategoryGoodsModel }) {
  const { goods_id } = goods;
  const open = () => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods_id} />);
  return (
    <Tappable
      data-goods={goods_id}
      class="mx-4 flex gap-3 border-b border-hairline py-3"
      onTap={goods_id === undefined ? undefined : open}
    >
      <ZelvoCacheNetImageView url={goods.goods_thumb} class="size-[100px] rounded-md" />
      <div class="flex min-w-0 flex-1 flex-col justify-between gap-1">
        <ZelvoText textColorType="title" fontSize={15} maxLines={2}>
          {goods.goods_name}
        </ZelvoText>
        <div class="flex flex-wrap items-baseline gap-x-2">
          <span class="text-lg text-TextRedColor">{goods.shop_price_formated}</span>
          <span class="text-xs text-TextHintColor line-through">{goods.market_price_formated}</span>
        </div>
        <div class="flex flex-wrap justify-between gap-x-2 text-xs text-TextHintColor">
          <span>库存:{goods.goods_number ?? 0}</span>
          <span>销量:{goods.sales_volume ?? 0}</span>
        </div>
      </div>
    </Tappable>
  );
}
