import { TabMaxLineUtil } from '@/kit/TabMaxLineUtil';
import { ZelvoPriceView } from '@/kit/ZelvoPriceView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { OLMaterialDetialGoodsInfo } from '@/models/OLGoodsInfoModel';

/** What the goods is, and outside of a flash sale what it costs. */
export function ZelvoGoodsInformationView({ goods }: { goods: OLMaterialDetialGoodsInfo }) {
  const discount = goods.isInSeckill ? undefined : discountOf(goods);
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
      <div class="mt-2 flex items-center gap-1.5 text-[11px] leading-4">
        {discount && <span class="rounded-sm border border-ThemeColor px-1 text-ThemeColor">{discount}</span>}
        {salesTags(goods).map((tag) => (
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
        <div class="mt-2 flex items-baseline gap-2 text-[13px] text-TextHintColor">
          <ZelvoPriceView price={goods.goods_price_formated ?? ''} fontSize={28} isBold />
          <span class="line-through">{goods.market_price_formated}</span>
          <span class="ml-auto">月销量：{goods.sales ?? 0}</span>
        </div>
      )}
      {TabMaxLineUtil.tabColum(goods.goods_label ?? [], 30)}
    </div>
  );
}

const cents = (price = '') => Math.round(Number(price) * 100);

/** "7.9折": the price in tenths of the market price, rounded down. None where nothing is saved. */
export function discountOf({ goods_price, market_price }: Partial<OLMaterialDetialGoodsInfo>) {
  const tenths = Math.floor((cents(goods_price) * 100) / cents(market_price)) / 10;
  return tenths > 0 && tenths < 10 ? `${tenths.toFixed(1)}折` : undefined;
}

/** The row has room for two. */
function salesTags({ is_hot, is_new, is_best }: OLMaterialDetialGoodsInfo) {
  return [is_hot === 1 && '热销', is_new === 1 && '新品', is_best === 1 && '精品']
    .filter((tag) => tag !== false)
    .slice(0, 2);
}
