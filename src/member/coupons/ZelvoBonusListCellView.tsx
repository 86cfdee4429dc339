import { amountText } from '@/kit/amountText';
import { R } from '@/kit/R';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import type { BonusModel } from '@/models/BonusModel';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoBonusDatailPage } from './ZelvoBonusDatailPage';
import type { BonusType } from './ZelvoBonusListPage';

/** A list row for one of the shopper's coupons. Used and expired coupons are greyed out and have a stamp. */
export function ZelvoBonusListCellView({ bonusModel, type }: { bonusModel: BonusModel; type: BonusType }) {
  const isUsable = type === 'allow_use';
  const stamp =
    type === 'is_used' ? R.assetsImagesIconQorbixBonusTypeIsUsed : R.assetsImagesIconQorbixBonusTypeExpired;
  return (
    <ZelvoCardShapedContainer class="px-2.5 pb-2.5">
      <div class="truncate py-2 text-[15px] text-TextBlackColor">{bonusModel.bonus_name}</div>
      <div
        class={`relative flex min-h-[95px] items-center gap-2.5 rounded-lg p-2.5 ${
          isUsable
            ? 'bg-BonusBgColor text-TextRedColor in-data-[look=night]:bg-CommonBGColor'
            : 'bg-CommonBGColor text-TextHintColor'
        }`}
      >
        <AssetImage
          src={isUsable ? R.assetsImagesIconQorbixBonusTypeAllowUse : R.assetsImagesIconQorbixBonusTypeUsed}
          class="w-[50px]"
        />
        <div class="min-w-0 grow text-xs">
          <div class="flex flex-wrap items-baseline gap-x-2">
            <span>
              ￥<span class="text-[22px] font-bold">{amountText(bonusModel.bonus_amount)}</span>
            </span>
            <span>
              {S.full}
              {amountText(bonusModel.request_amount)}
              {S.use}
            </span>
          </div>
          <div class="mt-1 text-TextHintColor">
            {S.use_type}：{bonusModel.label_use_range}
          </div>
          <div class="mt-0.5 text-TextHintColor">
            {S.expiration_date}：<span class="inline-block">{bonusModel.formatted_start_date}~</span>
            <span class="inline-block">{bonusModel.formatted_end_date}</span>
          </div>
        </div>
        <Tappable
          class={`shrink-0 self-end rounded-full px-4 text-[13px] leading-7 ${
            isUsable ? 'bg-OrangeGradientEnd text-white' : 'bg-LineColor text-TextColor'
          }`}
          onTap={() => pageStack.push(<ZelvoBonusDatailPage bonusModel={bonusModel} />)}
        >
          {S.view}
        </Tappable>
        {!isUsable && (
          <AssetImage src={stamp} class="pointer-events-none absolute -top-4 right-0 size-[60px]" />
        )}
      </div>
    </ZelvoCardShapedContainer>
  );
}
