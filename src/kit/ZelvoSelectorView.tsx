import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoSelectorViewProps {
  isSelected?: boolean;
  /** Text for screen readers: what the check mark selects. */
  label?: string;
  /** Called with the new value, which the parent has to pass back as `isSelected`. Without it, taps do nothing. */
  onChanged?: (isSelected: boolean) => void;
  isShowUnselectedBorder?: boolean;
  size?: number;
}

/** A round check mark. */
export function ZelvoSelectorView({
  isSelected = false,
  label,
  onChanged,
  isShowUnselectedBorder = true,
  size = 25,
}: ZelvoSelectorViewProps) {
  const border = !isSelected && isShowUnselectedBorder ? 'rounded-full border border-TextHintColor' : '';
  return (
    <Tappable
      // `after:` makes the tap area larger than the small circle.
      class={`relative shrink-0 after:absolute after:-inset-2.5 ${border}`}
      style={{ width: size, height: size }}
      // Without `onChanged`, the row around the check mark takes the tap, so screen readers see only a picture here.
      {...(onChanged
        ? { role: 'checkbox', 'aria-label': label, 'aria-checked': isSelected }
        : { role: 'img', 'aria-label': isSelected ? '已选' : '未选' })}
      onTap={onChanged && (() => onChanged(!isSelected))}
    >
      {/* Enlarged, because the picture has an empty margin. */}
      {isSelected && (
        <AssetImage src={ZelvoViewConfig.selectedIcon} class="size-full transform-[scale(1.22)]" />
      )}
    </Tappable>
  );
}
