import { R } from '@/kit/R';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Spinner } from '@/toolkit/Spinner';
import { Tappable } from '@/toolkit/Tappable';
import type { ValueCardModel } from './ValueCardModel';

/** The state of a prepaid card. Used-up and expired cards are greyed out and have a stamp. */
export type MyValueCardListCellType = 'normal' | 'rechargeAble' | 'usedUp' | 'expired';

const stamps: Partial<Record<MyValueCardListCellType, string>> = {
  usedUp: R.assetsImagesIconQorbixIconQorbixCashCardStampRunout,
  expired: R.assetsImagesIconQorbixIconQorbixCashCardStampExpire,
};

interface ZelvoMyValueCardListCellViewProps {
  valueCardModel: ValueCardModel;
  cashCardType?: MyValueCardListCellType;
  isSelected?: boolean;
  onTap?: () => void;
  isLoadingLog?: boolean;
  onLogTap: () => void;
  onValueCardRechargeTap: () => void;
}

/** A list row for a prepaid card, with its balance. */
export function ZelvoMyValueCardListCellView(props: ZelvoMyValueCardListCellViewProps) {
  const { valueCardModel: card, cashCardType = 'normal', isSelected, onTap } = props;
  const stamp = stamps[cashCardType];
  const [whole, cents] = card.card_money.toFixed(2).split('.');
  const background = stamp
    ? R.assetsImagesIconQorbixNormalIconQorbixCashCardDisableBackground
    : R.assetsImagesIconQorbixNormalIconQorbixCashCardBackground;
  return (
    <Tappable
      data-value-card
      class={`relative mx-2 mt-2 overflow-hidden rounded-[11px] border-3 ${isSelected ? 'border-ThemeColorGradientStart' : 'border-transparent'}`}
      onTap={onTap}
    >
      <div
        class={`px-[15px] py-2.5 text-sm ${
          stamp
            ? 'bg-ThemeColorNotClickable text-ThemeColorNotClickableText'
            : 'bg-linear-to-r from-ThemeColorGradientStart to-ThemeColorGradientEnd text-TextWhiteColor'
        }`}
      >
        <div class="flex items-center justify-between">
          <span class="min-w-0 truncate">ID.{card.value_card_sn}</span>
          <Tappable class="-my-2.5 -mr-2.5 p-2.5" aria-label={S.expenses_record} onTap={props.onLogTap}>
            {props.isLoadingLog ? (
              <Spinner class="size-5" />
            ) : (
              <AssetImage
                src={R.assetsImagesIconQorbixIconQorbixCashCardShowRechargeRecord}
                color="currentColor"
                class="size-5"
              />
            )}
          </Tappable>
        </div>
        <div class="mt-1.5 flex flex-wrap justify-between gap-x-2 text-xs">
          <span>{S.value_card_value_unit_end(card.value)}</span>
          <span>{S.period_of_validity_value(card.formatted_expired_time)}</span>
        </div>
      </div>
      <div
        class={`relative px-2.5 pt-1 pb-[18px] text-center ${stamp ? 'bg-ThemeColorNotClickable' : 'bg-WhiteColor'}`}
      >
        <AssetImage
          src={background}
          fit="fill"
          class="absolute inset-0 size-full in-data-[look=night]:opacity-5"
        />
        <div
          class={`relative flex flex-wrap items-baseline justify-center gap-x-3 ${
            stamp
              ? 'text-ThemeColorNotClickableText'
              : // `MyValueCardAmountTextColor` would be too dark in dark mode.
                'text-[#c22a4a] in-data-[look=night]:text-[#a75555]'
          }`}
        >
          <div class="whitespace-nowrap">
            {S.balance}:{S.amount_unit}
            <span class="text-[45px] leading-tight font-bold">{whole}</span>
            <span class="text-[15px]">.{cents}</span>
          </div>
          {cashCardType === 'rechargeAble' && card.allow_recharge && (
            <ZelvoGradientButton
              text={S.recharge}
              fontSize={14}
              class="min-h-7 px-4"
              onTap={props.onValueCardRechargeTap}
            />
          )}
        </div>
        <div class="relative mt-[18px] text-xs text-TextHintColor">
          {card.label_avaliable_store}({card.label_avaliable_goods})
        </div>
      </div>
      {stamp && (
        <AssetImage
          src={stamp}
          color="var(--color-ThemeColorNotClickableBody)"
          class="absolute top-[54px] right-0 size-[70px]"
        />
      )}
    </Tappable>
  );
}
