import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoSelectorViewProps {
  isSelected?: boolean;
  /** What it chooses, for those who can't see it. */
  label?: string;
  /** Told what the tap asks for; the owner keeps it. Without it, the mark only shows a choice. */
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
      // A finger may miss the small circle by a little.
      class={`relative shrink-0 after:absolute after:-inset-2.5 ${border}`}
      style={{ width: size, height: size }}
      // A mark that only shows a choice is read with the row that is tapped for it.
      {...(onChanged
        ? { role: 'checkbox', 'aria-label': label, 'aria-checked': isSelected }
        : { role: 'img', 'aria-label': isSelected ? '已选' : '未选' })}
      onTap={onChanged && (() => onChanged(!isSelected))}
    >
      {/* The picture has an empty rim, the circle has none. */}
      {isSelected && (
        <AssetImage src={ZelvoViewConfig.selectedIcon} class="size-full transform-[scale(1.22)]" />
      )}
    </Tappable>
  );
}
