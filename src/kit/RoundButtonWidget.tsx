import { Tappable } from '@/toolkit/Tappable';

interface RoundButtonWidgetProps {
  text: string;
  onTap?: () => void;
  /** Filled with its colour; else that colour is its outline. */
  filled?: boolean;
  /** CSS colours. */
  color?: string;
  textColor?: string;
  radius?: number;
  /** Its size; unless said, it is 30 high and as wide as its text needs. */
  class?: string;
}

/** A small button for what can be done with a single thing on the page. */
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
