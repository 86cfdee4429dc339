import type { ComponentChildren } from 'preact';
import { type RightArrowOptions, ZelvoRow } from './ZelvoRow';

interface ZelvoListCellViewProps extends RightArrowOptions {
  iconView?: ComponentChildren;
  title?: ComponentChildren;
  subTitle?: ComponentChildren;
  /** At the right of the titles. */
  description?: ComponentChildren;
  isLeftIndented?: boolean;
  /** Spreads title and subtitle over the height instead of keeping them together. */
  isTitleAndSubTitleMutuallyExclusive?: boolean;
  /** Without an arrow, the description ends where the arrow would. */
  isDescriptionAlignAtRightArrow?: boolean;
  class?: string;
}

/** A row of a list, as high as the box in which it stands. */
export function ZelvoListCellView({
  iconView,
  title,
  subTitle,
  description,
  isLeftIndented = true,
  isTitleAndSubTitleMutuallyExclusive,
  isDescriptionAlignAtRightArrow,
  class: classes = '',
  ...arrow
}: ZelvoListCellViewProps) {
  const indent = isLeftIndented ? 'ml-[15px]' : '';
  const spread = isTitleAndSubTitleMutuallyExclusive ? 'justify-evenly' : 'justify-center';
  const descriptionMargin =
    isDescriptionAlignAtRightArrow && !arrow.isShowRightArrow ? 'mr-[15px] ml-[5px]' : '';
  return (
    <ZelvoRow class={`default:h-full ${classes}`} {...arrow}>
      {iconView && <div class={`mr-2.5 shrink-0 ${indent}`}>{iconView}</div>}
      {title && (
        <div class={`flex h-full min-w-0 flex-1 flex-col ${spread} ${iconView ? '' : indent}`}>
          {title}
          {subTitle}
        </div>
      )}
      {description && <div class={`shrink-0 ${descriptionMargin}`}>{description}</div>}
    </ZelvoRow>
  );
}
