import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import type { ShopInfo } from '@/models/OLGoodsInfoModel';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

interface TitleProps {
  shopInfo: ShopInfo['sellershopinfo'];
  isFollowed: boolean;
  onFollow: () => void;
}

/** The card on a store's banner, with the store's name, its opening hours and a button for following the store. */
export function GoodsShopTitleView({ shopInfo, isFollowed, onFollow }: TitleProps) {
  const { shop_title, month_volume = 0, msg, start_time = '', end_time = '' } = shopInfo ?? {};
  const hours = (start_time || end_time) && `${start_time}-${end_time}`;
  return (
    <div class="flex min-h-[94px] items-center gap-3 rounded-[10px] bg-WhiteColor px-4 py-3">
      <div class="min-w-0 flex-1 space-y-1">
        <ZelvoText textColorType="title" fontSize={16} isBold maxLines={2}>
          {shop_title}
        </ZelvoText>
        <ZelvoText textColorType="description" fontSize={12}>
          月销{month_volume}
        </ZelvoText>
        <div class="text-xs text-[#ff4400]">{[msg, hours].filter(Boolean).join('|')}</div>
      </div>
      <Tappable class="-m-2 flex flex-col items-center gap-1 p-2" onTap={onFollow}>
        <AssetImage
          src={isFollowed ? R.assetsImagesOrluneGuanzhu : R.assetsImagesOrluneUnGuanzhu}
          class="size-6"
        />
        <ZelvoText textColorType="description" fontSize={12}>
          {isFollowed ? '已关注' : '关注'}
        </ZelvoText>
      </Tappable>
    </div>
  );
}
