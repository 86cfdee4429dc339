import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { ZelvoPriceUtil } from '@/kit/ZelvoPriceUtil';
import { ZelvoText } from '@/kit/ZelvoText';
import type { GoodsListModel } from '@/models/GoodsListModel';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

/** A product in a two-column grid. */
export function ZelvoBrandStreetDetailGoodsCellView({ goods }: { goods: GoodsListModel }) {
  const [sign, whole, hundredths] = ZelvoPriceUtil.getFormattedPriceWithGoodsSplit(goods);
  const open = () =>
    pageStack.push(
      <pages.ZelvoGoodsDetailPage goodsId={goods.goods_id} activityType={goods.activity_type} />,
    );
  return (
    <Tappable
      class="flex min-w-0 flex-col overflow-hidden rounded-[5px] bg-WhiteColor p-0 pb-2.5"
      onTap={open}
    >
      <ZelvoCacheNetImageView url={goods.img?.url} class="aspect-square w-full" />
      <ZelvoText class="mx-2.5 mt-2.5 mb-2 min-h-[2lh]" textColorType="title" fontSize={14} maxLines={2}>
        {goods.goods_managemode === 'self' && (
          <ZelvoGradientButton
            class="mr-1.5 inline-flex h-5 w-10 align-top"
            text={S.self_operate}
            fontSize={12}
          />
        )}
        {goods.name}
      </ZelvoText>
      <div class="mx-2.5 mt-auto flex flex-wrap items-baseline justify-between gap-x-1 text-xs">
        <div class="text-TextRedColor">
          {sign}
          <span class="text-[15px] font-bold">{whole}</span>
          {hundredths !== undefined && `.${hundredths}`}
        </div>
        <ZelvoText class="shrink-0" textColorType="description" fontSize={12}>
          {S.already_sold}
          {goods.sales_volume}
          {S.goods_number_suffix}
        </ZelvoText>
      </div>
    </Tappable>
  );
}
