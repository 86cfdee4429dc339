import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoSelectorViewProps {
  isSelected?: boolean;
  /** A label for screen readers. It describes what the checkbox selects. */
  label?: string;
  /**
   * Called with the new value. The parent has to pass this value back as `isSelected`. Without `onChanged`, the
   * checkbox ignores taps.
   */
  onChanged?: (isSelected: boolean) => void;
  isShowUnselectedBorder?: boolean;
  size?: number;
}

/** A round checkbox. */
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
      // The `after:` classes make the tap area larger than the circle.
      class={`relative shrink-0 after:absolute after:-inset-2.5 ${border}`}
      style={{ width: size, height: size }}
      // Without `onChanged`, the checkbox is only a picture, because the row around it handles the taps.
      {...(onChanged
        ? { role: 'checkbox', 'aria-label': label, 'aria-checked': isSelected }
        : { role: 'img', 'aria-label': isSelected ? '已选' : '未选' })}
      onTap={onChanged && (() => onChanged(!isSelected))}
    >
      {/* The picture is enlarged because it has an empty margin. */}
      {isSelected && (
        <AssetImage src={ZelvoViewConfig.selectedIcon} class="size-full transform-[scale(1.22)]" />
      )}
    </Tappable>
  );
}
