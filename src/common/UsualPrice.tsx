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
  <div class={`flex h-[1lh] min-w-0 grow flex-wrap gap-y-10 overflow-hidden text-TextHintColor ${size}`}>
    {/* A price that doesn't fit beside this moves to a second line, which isn't seen. */}
    <span class="w-0">{'\u200b'}</span>
    <span class="whitespace-nowrap line-through">{children}</span>
  </div>
);
