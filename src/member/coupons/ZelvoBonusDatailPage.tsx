import { amountText } from '@/kit/amountText';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { BonusModel } from '@/models/BonusModel';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { ScrollView } from '@/toolkit/ScrollView';

/** A page with the details of a coupon: its value, its conditions and its validity period. */
export function ZelvoBonusDatailPage({ bonusModel }: { bonusModel: BonusModel }) {
  const lines = [
    [S.red_envelope_name, bonusModel.bonus_name],
    [S.conditions_of_use, bonusModel.formatted_request_amount],
    [S.red_envelope_type, bonusModel.label_use_range],
    [S.start_and_end_time, `${bonusModel.formatted_start_date}~${bonusModel.formatted_end_date}`],
  ];
  return (
    <ZelvoScaffold
      appBar={<ZelvoAppBar titleString={S.red_envelope_details} />}
      body={
        <>
          <AssetImage
            src={R.assetsImagesIconQorbixBonusDetailBg}
            fit="cover"
            class="absolute inset-0 size-full"
          />
          <AssetImage
            src={R.assetsImagesIconQorbixBonusDetailBottomBg}
            class="absolute inset-x-0 bottom-0 w-full"
          />
          <ScrollView class="h-full">
            <div class="relative mx-[25px] my-10 rounded-[10px] bg-WhiteColor p-[15px] pt-6 text-BonusTextColor">
              <div class="flex min-h-[400px] flex-col rounded-lg border border-BonusTextColor px-4 pb-6 text-center">
                <div class="mx-auto -mt-2.5 bg-WhiteColor px-2 text-[13px] text-balance">
                  *{S.time_of_order_settlement}*
                </div>
                <div class="my-auto">
                  <div class="text-[15px]">{S.red_envelope_face_value}</div>
                  <div class="text-[45px] leading-tight font-bold text-TextRedColor">
                    {amountText(bonusModel.bonus_amount)}
                  </div>
                </div>
                <div class="mb-auto flex flex-col gap-3 text-left text-sm">
                  {lines.map(([label, text]) => (
                    <div key={label}>
                      {label}：<span class="inline-block">{text}</span>
                    </div>
                  ))}
                </div>
              </div>
            </div>
          </ScrollView>
        </>
      }
    />
  );
}
