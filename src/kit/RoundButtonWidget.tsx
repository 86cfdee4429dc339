import { Tappable } from '@/toolkit/Tappable';

interface RoundButtonWidgetProps {
  text: string;
  onTap?: () => void;
  /** Whether the button is filled. If false, it only has an outline. */
  filled?: boolean;
  /** CSS colour of the background or, if the button isn't filled, of the outline. */
  color?: string;
  textColor?: string;
  radius?: number;
  /** Classes for the size. By default, the button is 30 px high and as wide as its text. */
  class?: string;
}

/** A small button, for example for an action on one item in a list. */
export function RoundButtonWidget({
  text,
  onTap,
  filled = true,
  color = '#f44336',
  textColor = '#ffffff',
  radius = 20,
  class: size = '',
}: RoundButtonWidgetProps) {
  const look = filled
    ? { background: color, color: textColor }
    : { boxShadow: `inset 0 0 0 0.5px ${color}`, color: 'var(--color-TextColor)' };
  return (
    <Tappable
      class={`default:h-[30px] default:px-5 flex items-center justify-center text-sm whitespace-nowrap ${size}`}
      style={{ borderRadius: radius, ...look }}
      onTap={onTap && (() => onTap())}
    >
      {text}
    </Tappable>
  );
}
