import type { ComponentChildren } from 'preact';

/** The first card of a group is round at the `top`, the last one at the `bottom`, those between not at all. */
export type CardRoundedCorner = 'all' | 'top' | 'bottom' | 'none';

/** For one of `count` cards that make a group. */
export function cornerOf(index: number, count: number): CardRoundedCorner {
  if (count === 1) return 'all';
  if (index === 0) return 'top';
  return index === count - 1 ? 'bottom' : 'none';
}

interface ZelvoCardShapedContainerProps {
  cardRoundedCorner?: CardRoundedCorner;
  /** A fine line that parts the card from the next one of its group. */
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
