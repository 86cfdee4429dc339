import type { ComponentChildren } from 'preact';
import { type RightArrowOptions, ZelvoRow } from './ZelvoRow';

interface ZelvoListCellViewProps extends RightArrowOptions {
  iconView?: ComponentChildren;
  title?: ComponentChildren;
  subTitle?: ComponentChildren;
  /** Content to the right of the title and subtitle. */
  description?: ComponentChildren;
  isLeftIndented?: boolean;
  /** Whether the title and subtitle are spread over the height of the row. By default, they are close together. */
  isTitleAndSubTitleMutuallyExclusive?: boolean;
  /**
   * Whether the description has the same right margin as the arrows of other rows. By default, it has no margin. Has no
   * effect if this row has an arrow.
   */
  isDescriptionAlignAtRightArrow?: boolean;
  class?: string;
}

/** A list row that is as high as its container. */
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
