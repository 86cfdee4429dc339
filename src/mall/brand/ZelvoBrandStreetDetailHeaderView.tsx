import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { NetworkImage } from '@/toolkit/NetworkImage';
import { TabStrip } from '@/toolkit/TabStrip';
import type { BrandDetailModel } from './BrandDetailModel';

interface HeaderProps {
  brand?: BrandDetailModel;
  categories: string[];
  selected: number;
  onSelect: (index: number) => void;
}

/** Shows the brand, with tabs for the categories of its products. */
export const ZelvoBrandStreetDetailHeaderView = ({ brand, categories, selected, onSelect }: HeaderProps) => (
  <div class="relative isolate flex min-h-[150px] flex-col justify-between bg-[#333333]">
    <NetworkImage
      url={brand?.brand_background_img}
      fit="fill"
      class="absolute inset-0 -z-10"
      loading={
        <AssetImage
          src={R.assetsImagesIconQorbixIconQorbixBrandStreetDetailBackgroudPlaceholder}
          fit="cover"
          class="size-full"
        />
      }
    />
    {/* Darken the picture so that the white text is readable. */}
    <div class="absolute inset-0 -z-10 bg-black/40" />
    {brand && (
      <div class="flex items-center gap-2.5 px-[15px] pt-[15px]">
        <ZelvoCacheNetImageView
          url={brand.brand_logo}
          fit="contain"
          class="size-[70px] rounded-[5px] bg-white"
        />
        <div class="min-w-0 flex-1">
          <ZelvoText class="mb-2.5" textColorType="whiteColor" fontSize={18} isBold maxLines={1}>
            {brand.brand_name}
          </ZelvoText>
          <ZelvoText textColorType="whiteColor" fontSize={14}>
            {S.brand_total_goods_number(brand.goods_summary?.total_goods_count ?? 0)}
          </ZelvoText>
        </div>
      </div>
    )}
    {categories.length > 0 && (
      <TabStrip
        scrollable
        class="mt-auto mb-1 h-9"
        tabClass="px-[15px] text-[15px] text-TextWhiteColor"
        markClass="h-[3px] w-full bg-TextWhiteColor"
        index={selected}
        labels={[S.brand_category_all, ...categories]}
        onTap={onSelect}
      />
    )}
  </div>
);
