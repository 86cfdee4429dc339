import { Tappable } from '@/toolkit/Tappable';

interface RoundButtonWidgetProps {
  text: string;
  onTap?: () => void;
  /** Whether `color` fills the button. If not, it is only the colour of the outline. */
  filled?: boolean;
  /** `color` and `textColor` are CSS colours. */
  color?: string;
  textColor?: string;
  radius?: number;
  /** Classes for the size. By default, the button is 30 px high and as wide as its text. */
  class?: string;
}

/** A small button for an action on a single item of a page. */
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
