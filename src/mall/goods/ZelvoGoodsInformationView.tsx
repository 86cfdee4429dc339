import { discount, salesTags } from '@/common/goodsTags';
import { TabMaxLineUtil } from '@/kit/TabMaxLineUtil';
import { ZelvoPriceView } from '@/kit/ZelvoPriceView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { OLMaterialDetialGoodsInfo } from '@/models/OLGoodsInfoModel';

/** Shows the product's name, tags and price. During a flash sale, `ZUPOGoodsSeckillView` shows the price instead. */
export function ZelvoGoodsInformationView({ goods }: { goods: OLMaterialDetialGoodsInfo }) {
  const reduced = goods.isInSeckill ? undefined : discount(goods.goods_price, goods.market_price);
  const tags = salesTags(goods).slice(0, 2);
  return (
    <div class="px-4 pt-3 pb-4">
      <ZelvoText class="leading-snug" textColorType="title" fontSize={18} isBold maxLines={2}>
        {goods.goods_name}
      </ZelvoText>
      {goods.goods_brief && (
        <ZelvoText class="mt-1" textColorType="description" fontSize={13} maxLines={10}>
          {goods.goods_brief}
        </ZelvoText>
      )}
      <div class="mt-2 flex items-center gap-1.5 text-[11px] leading-4 whitespace-nowrap">
        {reduced && <span class="rounded-sm border border-ThemeColor px-1 text-ThemeColor">{reduced}折</span>}
        {tags.map((tag) => (
          <span key={tag} class="rounded-sm border border-ThemeColor bg-ThemeColor px-1 text-TextWhiteColor">
            {tag}
          </span>
        ))}
        {goods.commitment && (
          <span class="ml-auto truncate rounded-sm bg-CommonBGColor px-1.5 py-0.5 text-TextColor">
            {goods.commitment}
          </span>
        )}
      </div>
      {!goods.isInSeckill && (
        <div class="mt-2 flex flex-wrap items-baseline gap-x-2 text-[13px] text-TextHintColor">
          <ZelvoPriceView price={goods.goods_price_formated ?? ''} fontSize={28} isBold />
          <span class="line-through">{goods.market_price_formated}</span>
          <span class="ml-auto whitespace-nowrap">月销量：{goods.sales ?? 0}</span>
        </div>
      )}
      {TabMaxLineUtil.tabColum(goods.goods_label ?? [], 30)}
    </div>
  );
}
