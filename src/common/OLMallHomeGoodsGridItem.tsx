import { TabMaxLineUtil } from '@/kit/TabMaxLineUtil';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { OLGoodsModel } from '@/models/OLGoodsModel';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { discount, salesTags } from './goodsTags';
import { UsualPrice } from './UsualPrice';

export function OLMallHomeGoodsGridItem({ goods }: { goods: OLGoodsModel }) {
  const { shop_price = '', market_price = '', market_price_formated } = goods;
  const tags = salesTags(goods).slice(0, 2);
  const reduced = discount(shop_price, market_price);
  const open = () => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods.goods_id} />);
  return (
    <Tappable class="min-w-0 overflow-hidden rounded-[5px] border border-hairline bg-WhiteColor" onTap={open}>
      <ZelvoCacheNetImageView url={goods.goods_thumb} class="aspect-square w-full" />
      <div class="px-1.5 pt-1.5 pb-2">
        <ZelvoText class="mb-1 min-h-[2lh]" textColorType="title" fontSize={12} maxLines={2}>
          {goods.goods_name}
        </ZelvoText>
        <div class="flex flex-wrap items-baseline justify-between gap-x-1">
          <div class="text-xs text-TextRedColor">
            ￥<span class="text-lg leading-6 font-semibold">{shop_price}</span>
          </div>
          <ZelvoText class="shrink-0" textColorType="description" fontSize={10}>
            已售{goods.sales_volume ?? 0}
          </ZelvoText>
        </div>
        <div class="flex h-[18px] items-center gap-1 text-[9px] whitespace-nowrap">
          <UsualPrice class="text-xs">{market_price_formated ?? `￥${market_price}`}</UsualPrice>
          {tags.map((tag) => (
            <div key={tag} class="rounded-[2px] bg-[#ff4b1f] px-[3px] leading-[14px] text-white">
              {tag}
            </div>
          ))}
          {reduced && (
            <div class="border border-[#ff4b1f] px-[3px] leading-3 text-[#ff4b1f]">{reduced}折</div>
          )}
        </div>
        {TabMaxLineUtil.tabColum(goods.goods_label)}
      </div>
    </Tappable>
  );
}
