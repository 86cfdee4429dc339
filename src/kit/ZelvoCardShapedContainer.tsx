import type { ComponentChildren } from 'preact';

/** Which corners of a card are rounded. In a group, the first card is rounded at the top and the last at the bottom. */
export type CardRoundedCorner = 'all' | 'top' | 'bottom' | 'none';

/** Returns which corners to round on the card at `index` in a group of `count` cards. */
export function cornerOf(index: number, count: number): CardRoundedCorner {
  if (count === 1) return 'all';
  if (index === 0) return 'top';
  return index === count - 1 ? 'bottom' : 'none';
}

interface ZelvoCardShapedContainerProps {
  cardRoundedCorner?: CardRoundedCorner;
  /** Whether a thin line separates the card from the next card in its group. */
  autoShowBottomSeparatedLine?: boolean;
  class?: string;
  children?: ComponentChildren;
}

const corners = {
  all: 'default:mt-2.5 default:rounded-[10px]',
  top: 'default:mt-2.5 default:rounded-t-[10px]',
  bottom: 'default:rounded-b-[10px]',
  none: '',
};

export function ZelvoCardShapedContainer({
  cardRoundedCorner = 'all',
  autoShowBottomSeparatedLine,
  class: classes = '',
  children,
}: ZelvoCardShapedContainerProps) {
  const hasLine =
    autoShowBottomSeparatedLine && (cardRoundedCorner === 'top' || cardRoundedCorner === 'none');
  const line = hasLine
    ? 'after:absolute after:inset-x-0 after:bottom-0 after:left-[15px] after:h-px after:transform-[scaleY(0.5)] after:bg-LineColor'
    : '';
  return (
    <div
      class={`relative overflow-hidden default:mx-2.5 default:bg-WhiteColor ${corners[cardRoundedCorner]} ${line} ${classes}`}
    >
      {children}
    </div>
  );
}
