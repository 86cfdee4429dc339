import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import type { Tessor } from './TessorUtils';

interface TessorWidgetProps extends Tessor {
  /** Whether the symbol for value units is shown before the amount. */
  showIcon?: boolean;
  integerFontSize?: number;
  decimalFontSize?: number;
}

/** Shows an amount in value units: `<TessorWidget {...TessorUtils.calcTessor(price)} />`. */
export function TessorWidget({
  showIcon,
  integerPart,
  decimalPart,
  integerFontSize = 18.5,
  decimalFontSize = 15,
}: TessorWidgetProps) {
  return (
    <div class="flex items-baseline font-bold text-barter" style={{ fontSize: integerFontSize }}>
      {showIcon && <AssetImage src={R.assetsImagesIconZupoTessor} class="mr-0.5 size-[0.72em]" />}
      {integerPart}.<span style={{ fontSize: decimalFontSize }}>{decimalPart}</span>
    </div>
  );
}
