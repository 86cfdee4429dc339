import type { ComponentChildren } from 'preact';
import { moveFocus } from './moveFocus';
import { Tappable } from './Tappable';

interface SegmentedControlProps<T> {
  /** A key and what its segment shows, in reading order. */
  segments: [T, ComponentChildren][];
  groupValue: T;
  /** Not called for the segment that is chosen already. */
  onValueChanged: (value: T) => void;
  /** The ground of the chosen segment, and the text of the others. */
  selectedColor?: string;
  /** The ground of the others, and the text of the chosen one. */
  unselectedColor?: string;
  borderColor?: string;
  /** Of the two outer ends. */
  radius?: number;
}

// While another segment is pressed, that one looks chosen already and the chosen one doesn't.
const chosen =
  'bg-(--on) text-(--off) group-has-[[aria-checked=false]:active]:bg-(--off) group-has-[[aria-checked=false]:active]:text-(--on)';
const other =
  'bg-(--off) text-(--on) active:bg-(--on) active:text-(--off) active:opacity-100 active:duration-0';

/** A row of equally wide segments, one of which is chosen. */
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
