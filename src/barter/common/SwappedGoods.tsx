import type { ComponentChildren } from 'preact';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { TessorUtils } from './TessorUtils';
import { TessorWidget } from './TessorWidget';

interface SwappedGoodsProps {
  picture?: string;
  name?: string;
  /** The price of one item in value units, the currency of the barter edition. */
  price?: string;
  /** Whether the symbol for value units is shown before the price. */
  showIcon?: boolean;
  /** Content to the right of the price, such as the number of items. */
  children?: ComponentChildren;
}

/** Shows the goods that one side gives in an exchange. */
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

/** The heading of a section with goods that the buyer receives (换入) or gives (换出). */
export const SwapTitle = ({ text, children }: { text: string; children?: ComponentChildren }) => (
  <div class="flex min-h-10 flex-wrap items-center justify-between gap-x-2 px-[19px]">
    <ZelvoText textColorType="title" fontSize={14}>
      {text}
    </ZelvoText>
    {children}
  </div>
);
