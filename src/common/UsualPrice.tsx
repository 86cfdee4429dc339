import type { ComponentChildren } from 'preact';

interface UsualPriceProps {
  /** Its size. */
  class: string;
  children: ComponentChildren;
}

/**
 * What the goods cost otherwise, struck through beside the price. Where it has no room it is left out: half a price would
 * be a wrong one.
 */
export const UsualPrice = ({ class: size, children }: UsualPriceProps) => (
  <div class={`h-[1lh] min-w-0 grow overflow-hidden whitespace-normal text-TextHintColor ${size}`}>
    {/* Without room beside this space, the price stands on a second line, which isn't seen. */}
    {'\u200b'}
    <span class="inline-block whitespace-nowrap line-through">{children}</span>
  </div>
);
