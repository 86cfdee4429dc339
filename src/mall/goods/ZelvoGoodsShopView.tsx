import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { ShopInfo } from '@/models/OLGoodsInfoModel';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

export const openShop = ({ user_id }: ShopInfo) =>
  pageStack.push(<pages.MaterialGoodsShopPage id={String(user_id ?? '')} />);

/** Shows the store that sells the product. */
export function ZelvoGoodsShopView({ shop, followers = 0 }: { shop: ShopInfo; followers?: number }) {
  return (
    <div class="flex items-center gap-3 border-t-8 border-CommonBGColor p-4">
      <ZelvoCacheNetImageView url={shop.sellershopinfo?.logo_thumb} class="size-12 rounded-lg" />
      <div class="min-w-0 flex-1">
        <ZelvoText textColorType="title" fontSize={15} isBold maxLines={2}>
          {shop.sellershopinfo?.shop_title}
        </ZelvoText>
        <ZelvoText textColorType="description" fontSize={12}>
          已有<span class="text-TextRedColor">{followers}</span>人关注
        </ZelvoText>
      </div>
      <Tappable
        class="rounded-full bg-ThemeColor px-3.5 py-1.5 text-[13px] text-TextWhiteColor"
        onTap={() => openShop(shop)}
      >
        进入店铺
      </Tappable>
    </div>
  );
}
