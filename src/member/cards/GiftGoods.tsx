import type { ComponentChildren } from 'preact';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { PhotoModel } from '@/models/PhotoModel';

interface GiftGoodsProps {
  img?: PhotoModel;
  name?: string;
  /** Content below the product name, such as the price. */
  children: ComponentChildren;
}

/** Shows the picture and name of a product that can be ordered with a gift card. */
export const GiftGoods = ({ img, name, children }: GiftGoodsProps) => (
  <div class="flex min-h-[130px] items-center gap-[15px] px-[15px] py-2.5">
    <ZelvoCacheNetImageView url={img?.url} fade class="size-[90px] rounded-[5px]" />
    <div class="flex min-h-[90px] min-w-0 grow flex-col justify-around">
      <ZelvoText textColorType="title" fontSize={14} maxLines={2}>
        {name}
      </ZelvoText>
      <div class="flex items-center justify-between gap-2">{children}</div>
    </div>
  </div>
);
