import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import type { Promotion } from './OLMallHomeBannerModel';

/** A row of promoted products. */
export const OLMallHomePromotionView = ({ promotions }: { promotions: Promotion[] }) => (
  <div class="flex min-h-[135px] justify-between gap-2 rounded-[10px] bg-WhiteColor p-2.5">
    {promotions.map(({ goods_id, ad_name, goods_name, ad_code }) => (
      <Tappable
        key={goods_id}
        class="flex max-w-1/2 min-w-0 flex-col items-center"
        onTap={() => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods_id} />)}
      >
        <ZelvoText class="max-w-full" textColorType="title" fontSize={15} isBold maxLines={1}>
          {ad_name}
        </ZelvoText>
        <ZelvoText class="max-w-full text-ValueOrangeColor" fontSize={12} maxLines={1}>
          {goods_name}
        </ZelvoText>
        <ZelvoCacheNetImageView url={ad_code} class="mt-1 size-[72px]" />
      </Tappable>
    ))}
  </div>
);
