import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoCommonBannerSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { TessorUtils } from '../common/TessorUtils';
import type { BarterMyBannerModel, UserVipModel } from '../models/vipModels';

/**
 * The banners on the membership page. Their space is reserved while they load, so that the content below doesn't move.
 */
export function VipBanners({ banners }: { banners?: BarterMyBannerModel[] }) {
  if (!banners) return <div class="h-[129px]" />;
  if (!banners.length) return null;
  return (
    <div class="px-3 pb-2.5">
      <ZelvoSwiperView
        class="h-[119px] overflow-hidden rounded-[10px]"
        delegate={ZelvoCommonBannerSwiperDelegate()}
        itemCount={banners.length}
        itemBuilder={(index) => <Banner banner={banners[index]!} />}
      />
    </div>
  );
}

function Banner({ banner: { img_url, link } }: { banner: BarterMyBannerModel }) {
  const picture = <ZelvoCacheNetImageView url={img_url} aspectRatio={3} class="size-full" />;
  // `zelvo://share` is the only supported link. Banners with other links can't be tapped.
  if (link !== 'zelvo://share') return picture;
  return (
    <Tappable
      class="size-full"
      aria-label="邀请好友"
      onTap={() => void pageStack.push(<pages.MyInvitePage />)}
    >
      {picture}
    </Tappable>
  );
}

const features = [
  [R.assetsImagesIconZupoIconHengzhishu, '激活衡值树'],
  [R.assetsImagesIconZupoIconYiwuyiwu, '激活以物易物'],
  [R.assetsImagesIconZupoIconTuiguangjiangli, '推广奖励'],
  [R.assetsImagesIconZupoIconShengjijiangli, '升级奖励'],
] as const;

/** Tiles that show the benefits of membership. */
export const FeatureTiles = () => (
  <div class="relative mx-3 mb-2.5 grid grid-cols-4 overflow-hidden rounded-[10px] bg-WhiteColor">
    <AssetImage
      src={R.assetsImagesIconZupoVipUserMenuBg}
      fit="fill"
      class="absolute inset-0 size-full in-data-[look=night]:hidden"
    />
    {features.map(([icon, caption]) => (
      <div
        key={caption}
        class="relative flex min-h-[88px] flex-col items-center gap-2 py-3 text-center text-xs text-TextBlackColor"
      >
        <AssetImage src={icon} class="size-10" />
        {caption}
      </div>
    ))}
  </div>
);

export const VipGoods = ({ goods }: { goods: UserVipModel[] }) => (
  <>
    {goods.map((one) => (
      <VipGoodsCard key={one.goods_id} goods={one} />
    ))}
  </>
);

function VipGoodsCard({ goods }: { goods: UserVipModel }) {
  const { integerPart, decimalPart } = TessorUtils.calcTessor(goods.shop_price ?? '0.00');
  return (
    <Tappable
      data-vip-goods
      class="mx-3 mb-2.5 overflow-hidden rounded-[10px] bg-WhiteColor"
      onTap={() => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods.goods_id} />)}
    >
      <ZelvoCacheNetImageView
        url={goods.goods_thumb_vip}
        aspectRatio={118 / 47}
        class="aspect-[118/47] w-full"
      />
      <div class="p-2.5">
        <ZelvoText textColorType="title" fontSize={15} isBold maxLines={1}>
          {goods.goods_name}
        </ZelvoText>
        <div class="mt-1 flex items-baseline justify-between">
          <div class="text-sm font-bold text-barter">
            ￥<span class="text-[17.5px]">{integerPart}.</span>
            {decimalPart}
          </div>
          <ZelvoText textColorType="description" fontSize={11}>
            已售:{goods.volume ?? 0}
          </ZelvoText>
        </div>
      </div>
    </Tappable>
  );
}
