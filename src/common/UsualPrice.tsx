import type { ComponentChildren } from 'preact';

interface UsualPriceProps {
  /** CSS class that sets the font size. */
  class: string;
  children: ComponentChildren;
}

/**
 * The usual price of a product, struck through. It is shown beside the current price. If it doesn't fit, it is hidden,
 * because a truncated price would look like a lower price.
 */
export const UsualPrice = ({ class: size, children }: UsualPriceProps) => (
  <div class={`flex h-[1lh] min-w-0 grow flex-wrap gap-y-10 overflow-hidden text-TextHintColor ${size}`}>
    {/* If the price doesn't fit beside this empty element, it wraps to a second line, which is hidden. */}
    <span class="w-0">{'\u200b'}</span>
    <span class="whitespace-nowrap line-through">{children}</span>
  </div>
);
