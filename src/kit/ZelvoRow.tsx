import type { ComponentChildren } from 'preact';
import { AssetImage } from '@/toolkit/AssetImage';
import { ZelvoThemeColor } from './ZelvoThemeColor';
import { ZelvoViewConfig } from './ZelvoViewConfig';

export interface RightArrowOptions {
  isShowRightArrow?: boolean;
  /** Shown instead of the usual arrow. */
  rightArrowView?: ComponentChildren;
  rightArrowColor?: string;
  isRightArrowHighlighted?: boolean;
}

interface ZelvoRowProps extends RightArrowOptions {
  class?: string;
  children?: ComponentChildren;
}

/** A row of vertically centred views, with an optional arrow at the right edge. */
export function ZelvoRow(props: ZelvoRowProps) {
  const { rightArrowView, rightArrowColor, isRightArrowHighlighted } = props;
  return (
    <div class={`flex items-center ${props.class ?? ''}`}>
      {props.children}
      {props.isShowRightArrow &&
        (rightArrowView ?? (
          <AssetImage
            src={ZelvoViewConfig.rightArrowIcon}
            color={
              rightArrowColor ?? ZelvoThemeColor.of(isRightArrowHighlighted ? 'TextColor' : 'TextHintColor')
            }
            class="mr-[15px] ml-[5px] size-[15px] shrink-0"
          />
        ))}
    </div>
  );
}
