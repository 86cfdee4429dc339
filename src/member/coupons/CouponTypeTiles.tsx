import { R } from '@/kit/R';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Pinned } from '@/toolkit/Pinned';
import { Tappable } from '@/toolkit/Tappable';

interface CouponTypeTilesProps {
  type: string;
  /** Called whenever a tile is tapped, even if its type is already selected. */
  onChoose: (type: string) => void;
}

/**
 * Tabs for the types of coupons. When the page is scrolled, they stay at the top of the screen, below the status bar.
 */
export function CouponTypeTiles({ type, onChoose }: CouponTypeTilesProps) {
  const tiles = [
    ['good_coupon', S.good_coupon, S.get_coupons, R.assetsImagesIconQorbixIconQorbixCouponNavigationOne],
    ['task_coupon', S.mission_bazaar, S.cash_back, R.assetsImagesIconQorbixIconQorbixCouponNavigationTwo],
    [
      'freeship_coupon',
      S.free_coupon,
      S.freight_relief,
      R.assetsImagesIconQorbixIconQorbixCouponNavigationThree,
    ],
  ] as const;
  return (
    <Pinned class="-mt-safe-top bg-CommonBGColor pt-safe-top">
      <div role="tablist" class="flex gap-2 p-2.5 pb-0">
        {tiles.map(([name, title, subtitle, icon]) => (
          <Tappable
            key={name}
            role="tab"
            aria-selected={name === type}
            class={`flex min-h-14 min-w-0 flex-1 items-center justify-between gap-0.5 rounded-lg p-1.5 ${
              name === type ? 'bg-WhiteColor' : 'bg-LightBGColor'
            }`}
            onTap={() => onChoose(name)}
          >
            <div class="min-w-0">
              <div
                class={`text-[13px] font-bold ${name === type ? 'text-TextBlackColor' : 'text-TextHintColor'}`}
              >
                {title}
              </div>
              <div class={`text-[11px] ${name === type ? 'text-TextRedColor' : 'text-CouponBG'}`}>
                {subtitle}
              </div>
            </div>
            <AssetImage src={icon} class="size-6" />
          </Tappable>
        ))}
      </div>
    </Pinned>
  );
}
