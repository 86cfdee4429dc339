import type { ComponentChildren } from 'preact';
import { Tappable } from '@/toolkit/Tappable';

interface BuyBarProps {
  /** The amount to pay. */
  children?: ComponentChildren;
  text: string;
  onTap: () => void;
}

/** The bar at the bottom of a page, with the amount to pay and the buy button. */
export const BuyBar = ({ children, text, onTap }: BuyBarProps) => (
  <div class="bg-WhiteColor shadow-[0_-1px_3px_rgb(0_0_0/0.06)]">
    <div class="flex min-h-14 items-center justify-between gap-2 py-1 pr-2.5 pl-[15px]">
      <div class="flex flex-wrap items-baseline gap-x-1.5 text-sm">{children}</div>
      <Tappable
        class="shrink-0 rounded-full bg-RedButtonColor px-7 text-[15px] leading-10 text-white"
        onTap={() => onTap()}
      >
        {text}
      </Tappable>
    </div>
  </div>
);
