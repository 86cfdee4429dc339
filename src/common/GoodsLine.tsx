import type { ComponentChildren } from 'preact';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';

interface GoodsLineProps {
  thumb?: string;
  name?: string;
  nameLines?: number;
  price?: string;
  /** The formatted quantity, such as "X2". */
  number: string;
  /** Content below the price. */
  children?: ComponentChildren;
}

/** A product in an order. */
export function GoodsLine({ thumb, name, nameLines = 2, price, number, children }: GoodsLineProps) {
  return (
    <div class="flex gap-3">
      <ZelvoCacheNetImageView url={thumb} class="size-20 rounded-[5px]" />
      <div class="flex min-w-0 grow flex-col justify-between gap-1 py-0.5">
        <ZelvoText textColorType="title" fontSize={15} maxLines={nameLines}>
          {name}
        </ZelvoText>
        <div class="flex items-baseline justify-between gap-2">
          <ZelvoText textColorType="money" fontSize={17} maxLines={1}>
            {price}
          </ZelvoText>
          <ZelvoText textColorType="description" fontSize={14}>
            {number}
          </ZelvoText>
        </div>
        {children}
      </div>
    </div>
  );
}
