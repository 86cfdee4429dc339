import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { Recommend } from '@/models/OLGoodsInfoModel';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

/** Shows up to six recommended products. */
export function ZelvoGoodsYouLikeAndBrowsingHistoryView({ goods = [] }: { goods?: Recommend[] }) {
  return (
    <div class="border-t-8 border-CommonBGColor px-4 pt-3 pb-4">
      <ZelvoText textColorType="title" fontSize={15} isBold>
        {S.you_may_also_like}
      </ZelvoText>
      <div class="mt-3 grid grid-cols-3 gap-x-2.5 gap-y-4">
        {goods.slice(0, 6).map((one) => (
          <Tappable key={one.goods_id} class="min-w-0" onTap={() => open(one)}>
            <ZelvoCacheNetImageView url={one.goods_thumb} class="aspect-square rounded-md" />
            <ZelvoText class="mt-1.5 min-h-[2lh] leading-4" textColorType="title" fontSize={12} maxLines={2}>
              {one.goods_name}
            </ZelvoText>
            <ZelvoText textColorType="money" fontSize={14}>
              ￥{one.shop_price}
            </ZelvoText>
          </Tappable>
        ))}
      </div>
    </div>
  );
}

const open = ({ goods_id }: Recommend) => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods_id} />);
