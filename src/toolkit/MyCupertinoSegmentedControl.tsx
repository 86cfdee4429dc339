import type { ComponentChildren } from 'preact';
import { moveFocus } from './moveFocus';
import { Tappable } from './Tappable';

interface SegmentedControlProps<T> {
  /** The value and the content of each segment, from left to right. */
  segments: [T, ComponentChildren][];
  groupValue: T;
  /** Not called if the tapped segment is selected already. */
  onValueChanged: (value: T) => void;
  /** Background of the selected segment, and text colour of the others. */
  selectedColor?: string;
  /** Background of the other segments, and text colour of the selected one. */
  unselectedColor?: string;
  borderColor?: string;
  /** Corner radius (px) at both ends of the row. */
  radius?: number;
}

// While the shopper presses a segment, it looks selected, and the segment that is actually selected doesn't.
const chosen =
  'bg-(--on) text-(--off) group-has-[[aria-checked=false]:active]:bg-(--off) group-has-[[aria-checked=false]:active]:text-(--on)';
const other =
  'bg-(--off) text-(--on) active:bg-(--on) active:text-(--off) active:opacity-100 active:duration-0';

/** A row of equally wide segments, one of which is selected. */
export function MyCupertinoSegmentedControl<T extends string | number>({
  segments,
  groupValue,
  onValueChanged,
  selectedColor = 'var(--color-ink)',
  unselectedColor = 'var(--color-panel)',
  borderColor = selectedColor,
  radius = 0,
}: SegmentedControlProps<T>) {
  return (
    <div class="flex justify-center px-4">
      <div
        role="radiogroup"
        class="group grid max-w-full auto-cols-fr grid-flow-col"
        style={{ '--on': selectedColor, '--off': unselectedColor, '--end': `${radius}px` }}
        onKeyDown={moveFocus}
      >
        {segments.map(([value, view]) => (
          <Tappable
            key={value}
            role="radio"
            aria-checked={value === groupValue}
            tabIndex={value === groupValue ? 0 : -1}
            class={`flex min-h-7 min-w-0 items-center justify-center border transition-colors duration-165 not-first:-ml-px first:rounded-s-(--end) last:rounded-e-(--end) ${
              value === groupValue ? chosen : other
            }`}
            style={{ borderColor }}
            onTap={() => value !== groupValue && onValueChanged(value)}
          >
            {view}
          </Tappable>
        ))}
      </div>
    </div>
  );
}
