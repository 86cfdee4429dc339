import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoPriceUtil } from '@/kit/ZelvoPriceUtil';
import { Tappable } from '@/toolkit/Tappable';
import type { VideoDetailLinkTypeGoodsModel } from './VideoDetailLinkTypeGoodsModel';

interface CardProps {
  goods: VideoDetailLinkTypeGoodsModel;
  onTap: () => void;
  onCommentTap: () => void;
}

/** Shows the product from the video, and the number of reviews for this product. */
export const VideoGoodsCard = ({ goods, onTap, onCommentTap }: CardProps) => (
  <div class="absolute inset-x-2.5 bottom-[calc(var(--spacing-safe-bottom)+10px)] landscape:hidden">
    <Tappable class="mr-[70px] w-fit py-2 text-sm" onTap={onCommentTap}>
      该商品有{goods.comment_count}条评论，快点去看看吧 &gt;
    </Tappable>
    <Tappable class="flex min-h-[90px] overflow-hidden rounded-[10px] bg-[#111111]" onTap={onTap}>
      <ZelvoCacheNetImageView url={goods.img?.thumb} width={90} class="min-h-[90px]" />
      <div class="flex min-w-0 flex-1 flex-col justify-evenly px-2.5">
        <div class="line-clamp-2 text-[15px]">{goods.goods_name}</div>
        <Price price={goods.shop_price} />
      </div>
    </Tappable>
  </div>
);

function Price({ price }: { price: string }) {
  // A currency sign alone isn't a price.
  if (price.length < 2) return null;
  const [sign, whole, hundredths] = ZelvoPriceUtil.getFormattedPriceSplit(price);
  return (
    <div class="text-[10px]">
      {sign}
      <span class="text-base font-medium">{whole}</span>
      {hundredths !== undefined && `.${hundredths}`}
    </div>
  );
}
