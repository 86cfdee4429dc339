import { amountText } from '@/kit/amountText';
import { R } from '@/kit/R';
import { ZelvoButton } from '@/kit/ZelvoButton';
import {
  ZelvoLinearGradientRadiusButtonDelegate,
  ZelvoLineBorderButtonDelegate,
} from '@/kit/ZelvoButtonDelegate';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoPriceView } from '@/kit/ZelvoPriceView';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Spinner } from '@/toolkit/Spinner';
import type { CouponAvailableCouponsModel } from './CouponAvailableCouponsModel';

/**
 * Whether the coupon's button offers to use the coupon instead of claiming it. This is the case if the shopper already
 * has the coupon, or if it only comes with a purchase.
 */
export const isForUse = ({ coupon_type, whether_receive }: CouponAvailableCouponsModel) =>
  coupon_type === 'shopping' || whether_receive;

/** The indexes of the three products that are shown on each coupon. */
const places = [0, 1, 2];

interface CouponCenterItemProps {
  couponAvailableCouponsModel: CouponAvailableCouponsModel;
  /** Called when the shopper taps the button to claim or use the coupon. */
  onTap: () => void;
  /** True while the coupon is being claimed. */
  isBusy: boolean;
}

/** Shows a coupon as a ticket, with its value and some of the products that it is valid for. */
export function ZelvoCouponCenterItemCellView({
  couponAvailableCouponsModel: coupon,
  onTap,
  isBusy,
}: CouponCenterItemProps) {
  const { available_store, goods_list = [] } = coupon;
  const limit = `限${available_store}使用`;
  const forUse = isForUse(coupon);
  return (
    <div data-coupon class="relative mx-2.5 mt-2.5 flex min-h-[151px] overflow-hidden rounded-lg">
      <div class="min-w-0 flex-2 bg-WhiteColor p-2.5">
        <div class="truncate text-sm font-bold text-TextBlackColor">
          {coupon.coupon_type_name} 【{limit}】
        </div>
        <div class="truncate text-[11px] text-TextHintColor">{limit}</div>
        <div class="mt-1.5 grid grid-cols-3 gap-x-2 gap-y-0.5 text-center text-[11px] text-TextHintColor">
          {places.map((place) => (
            <ZelvoCacheNetImageView
              key={`picture ${place}`}
              url={goods_list[place]?.img?.url}
              class="aspect-square rounded-[5px]"
            />
          ))}
          {places.map((place) => (
            <div key={place} class="truncate">
              {goods_list[place]?.shop_price ?? '￥0.00'}
            </div>
          ))}
        </div>
      </div>
      <div
        class={`relative flex min-w-0 flex-1 flex-col items-center justify-center gap-1 px-3 ${forUse ? 'bg-WhiteColor pt-7' : 'bg-linear-to-r from-LightRedBGColorStart to-LightRedBGColorEnd in-data-[look=night]:bg-WhiteColor in-data-[look=night]:bg-none'}`}
      >
        <div class="pointer-events-none absolute inset-0 -left-1.5 bg-ticket-cuts" />
        {forUse && (
          <AssetImage
            src={R.assetsImagesIconQorbixIconQorbixCouponClaimed}
            class="absolute top-0 right-1.5 size-11 opacity-60"
          />
        )}
        <ZelvoPriceView price={coupon.formatted_coupon_money} fontSize={25} isBold />
        <div class="text-center text-[11px] text-TextRedColor">
          满{amountText(coupon.request_amount)}元可用
        </div>
        <ZelvoButton
          delegate={
            forUse
              ? ZelvoLineBorderButtonDelegate({ borerColor: 'var(--color-TextRedColor)' })
              : ZelvoLinearGradientRadiusButtonDelegate({
                  colors: ['var(--color-TeambuyColorGradientStart)', 'var(--color-TextRedColor)'],
                })
          }
          class={`mt-1.5 min-h-7 w-full text-[13px] ${forUse ? 'text-TextRedColor' : 'text-white'}`}
          onTap={onTap}
        >
          {isBusy ? <Spinner class="size-4" /> : forUse ? S.use_immediately : S.receive_right_now}
        </ZelvoButton>
      </div>
    </div>
  );
}
