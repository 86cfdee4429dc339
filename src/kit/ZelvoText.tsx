import type { ComponentChildren } from 'preact';

const looks = {
  mainbody: 'text-TextColor',
  description: 'text-TextHintColor',
  theme: 'text-ThemeColor',
  money: 'text-TextRedColor',
  title: 'text-TextBlackColor',
  redColor: 'text-TextRedColor',
  whiteColor: 'text-TextWhiteColor',
  navigation: 'text-TextWhiteColor text-[17px]!',
  whiteNavigation: 'text-TextBlackColor text-[17px]!',
  disable: 'text-TextDisableColor',
};

export type ZelvoTextColorType = keyof typeof looks;

interface ZelvoTextProps {
  fontSize?: number;
  isBold?: boolean;
  /** A CSS colour. It overrides `textColorType`. */
  textColor?: string;
  textColorType?: ZelvoTextColorType;
  /** Longer text is truncated with an ellipsis. */
  maxLines?: number;
  class?: string;
  children?: ComponentChildren;
}

/**
 * Text that doesn't inherit its colour, size or weight. The defaults are `TextColor`, 16 px and normal weight. Line
 * breaks in the text are kept, except with `maxLines={1}`.
 */
export function ZelvoText({
  fontSize,
  isBold,
  textColor,
  textColorType,
  maxLines,
  class: classes = '',
  children,
}: ZelvoTextProps) {
  const look = textColor || !textColorType ? '' : looks[textColorType];
  const clamp = maxLines === 1 ? 'truncate' : maxLines ? 'line-clamp-(--lines)' : '';
  return (
    <div
      class={`default:text-[16px] default:font-normal default:text-TextColor default:whitespace-pre-line ${look} ${isBold ? 'font-bold' : ''} ${clamp} ${classes}`}
      style={{ fontSize: fontSize || undefined, color: textColor, '--lines': maxLines }}
    >
      {children}
    </div>
  );
}
