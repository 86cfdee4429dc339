import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import type { ValueCardModel } from './ValueCardModel';

/**
 * Shows the prepaid card that the shopper has just added. A button opens the app's home page, where they can use the
 * card.
 */
export const ZelvoMyValueCardNewBindingSucceedDailog = ({
  valueCardModel,
}: {
  valueCardModel: ValueCardModel;
}) => (
  <div class="relative flex aspect-square w-80 max-w-full flex-col items-center justify-between rounded-2xl bg-DialogBGColor px-[15px] py-[30px]">
    <AssetImage
      src={R.assetsImagesIconQorbixNormalIconQorbixCashCardAlertBackground}
      class="absolute inset-0 size-full in-data-[look=night]:opacity-10"
    />
    <div class="relative text-[22px] font-bold text-[#ee3058]">{S.congratulations}</div>
    <div class="relative flex h-[120px] w-[225px] flex-col justify-center gap-2 px-4 text-white">
      <AssetImage
        src={R.assetsImagesIconQorbixNormalIconQorbixCashCardLetter}
        fit="fill"
        class="absolute inset-0 size-full"
      />
      <div class="relative flex items-baseline justify-between text-lg font-bold">
        {S.value_card}
        <div class="text-sm font-normal">
          <span class="text-2xl font-bold">{valueCardModel.value}</span>
          {S.amount_unit_end}
        </div>
      </div>
      <div class="relative text-xs">
        {S.period_of_validity_value(valueCardModel.formatted_expired_time.split(' ')[0]!)}
      </div>
    </div>
    <ZelvoGradientButton
      text={S.to_use}
      class="relative min-h-11 w-[225px]"
      onTap={() => new ZelvoNativePagePlugin().gotoNativeHomePage()}
    />
  </div>
);
