import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import { TessorUtils } from '../common/TessorUtils';

interface PriceLabelWidgetProps {
  price: string;
  /**
   * Whether this is the price for members. They can pay part of it in value units, the currency of the barter edition.
   */
  isVip?: boolean;
  shieldPrice?: string;
}

/** Shows a price, with the decimals in a smaller font. The price isn't rounded. */
export function PriceLabelWidget({ price, isVip, shieldPrice = '' }: PriceLabelWidgetProps) {
  return (
    <div
      class={`flex min-h-[18px] flex-wrap items-center text-[15px] leading-tight font-bold ${isVip ? 'text-ValueOrangeColor' : 'text-[#fd2e2f]'}`}
    >
      <AssetImage
        src={isVip ? R.assetsImagesIconZupoIconVipPrice : R.assetsImagesIconZupoIconPutongPrice}
        class="mr-1.5 size-[13.5px]"
      />
      <span class="text-xs">￥</span>
      <Figures amount={price} />
      {isVip && Number(shieldPrice) > 0 && (
        <span class="flex items-center">
          <AssetImage src={R.assetsImagesIconZupoTessor} class="mr-[3px] ml-[5px] size-[13.5px]" />
          <Figures amount={shieldPrice} />
        </span>
      )}
    </div>
  );
}

function Figures({ amount }: { amount: string }) {
  const { integerPart, decimalPart } = TessorUtils.calcTessor(amount);
  return (
    <span>
      {integerPart}
      <span class="text-[13px]">.{decimalPart}</span>
    </span>
  );
}
