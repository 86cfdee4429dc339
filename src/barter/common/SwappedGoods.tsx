import type { ComponentChildren } from 'preact';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { TessorUtils } from './TessorUtils';
import { TessorWidget } from './TessorWidget';

interface SwappedGoodsProps {
  picture?: string;
  name?: string;
  /** Price of one piece, in value units. */
  price?: string;
  /** Whether the symbol of the value unit is shown before the price. */
  showIcon?: boolean;
  /** The number of pieces, shown at the end of the price's line. */
  children?: ComponentChildren;
}

/** The goods that one side gives in an exchange. */
export const SwappedGoods = ({ picture, name, price = '0.00', showIcon, children }: SwappedGoodsProps) => (
  <div class="flex gap-2.5 px-[19px] py-2.5">
    <ZelvoCacheNetImageView url={picture} class="size-[90px] shrink-0 rounded-[5px]" />
    <div class="flex min-w-0 grow flex-col justify-between gap-1">
      <ZelvoText textColorType="title" fontSize={15} maxLines={2}>
        {name}
      </ZelvoText>
      <div class="flex flex-wrap items-center justify-between gap-x-2">
        <TessorWidget {...TessorUtils.calcTessor(price)} showIcon={showIcon} />
        {children}
      </div>
    </div>
  </div>
);

/** The heading above what the shopper receives or gives in an exchange. */
export const SwapTitle = ({ text, children }: { text: string; children?: ComponentChildren }) => (
  <div class="flex min-h-10 flex-wrap items-center justify-between gap-x-2 px-[19px]">
    <ZelvoText textColorType="title" fontSize={14}>
      {text}
    </ZelvoText>
    {children}
  </div>
);
