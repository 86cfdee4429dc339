import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { Adsense, GoodsList } from './OLMallHomeBannerModel';

/** An advertisement: a picture with a row of products below it. */
export const OLMallHomeADView = ({ ad }: { ad: Adsense }) => (
  <div class="overflow-hidden rounded-[10px] bg-WhiteColor">
    <ZelvoCacheNetImageView url={ad.pic} aspectRatio={69 / 22} class="aspect-[69/22] w-full" />
    <ScrollView axis="x" class="py-2.5">
      {ad.goods_list?.map((goods) => (
        <OLMallHomeGoodsItemView key={goods.goods_id} goods={goods} />
      ))}
    </ScrollView>
  </div>
);

const OLMallHomeGoodsItemView = ({ goods }: { goods: GoodsList }) => (
  <Tappable
    class="flex w-[120px] flex-col gap-1 px-2.5"
    onTap={() => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods.goods_id} />)}
  >
    <ZelvoCacheNetImageView url={goods.goods_thumb} class="size-[90px] self-center rounded-[5px]" />
    <ZelvoText textColorType="title" fontSize={11} maxLines={1}>
      {goods.goods_name}
    </ZelvoText>
    <div class="text-xs whitespace-nowrap text-[#ff4b1f]">
      ￥<span class="text-[15px] font-bold">{goods.shop_price}</span>
    </div>
  </Tappable>
);
