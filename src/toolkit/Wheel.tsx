import type { Release } from './Lifetime';
import { moveFocus } from './moveFocus';
import { Tappable } from './Tappable';
import { calm } from './transitions';
import { ViewState, view } from './view';

export interface WheelSize {
  height?: number;
  rowHeight?: number;
}

interface WheelProps extends WheelSize {
  items: string[];
  /** Index of the selected item, which is shown in the middle. */
  index: number;
  /** Called when the wheel has stopped at another item. */
  onChange: (index: number) => void;
  /** Whether an item is greyed out. If the wheel stops at such an item, the parent view must select another item. */
  faint?: (index: number) => boolean;
}

/** A column of items to choose from. It uses the browser's own scrolling, which snaps to whole rows. */
export const Wheel = view(() => new WheelState());

class WheelState extends ViewState<WheelProps> {
  private element!: HTMLElement;
  private rolling?: Release;
  /** Index of the item that the shopper has tapped, while the wheel is rolling there. */
  private tapped?: number;
  private held = false;

  private get rowHeight() {
    return this.props.rowHeight ?? 32;
  }

  private get middle() {
    return Math.round(this.element.scrollTop / this.rowHeight);
  }

  override initState() {
    // A tap outside the wheel stops it, so that "confirm" uses the item that the shopper has tapped or sees in the
    // middle.
    const press = (event: Event) => {
      if (this.rolling && !(event.target as Element).closest('[data-wheel]')) {
        this.rollTo(this.tapped ?? this.middle, 'instant');
        this.rest();
      }
    };
    addEventListener('pointerdown', press, true);
    this.own(() => removeEventListener('pointerdown', press, true));
  }

  override didMount() {
    this.rollTo(this.props.index, 'instant');
  }

  override didUpdate() {
    if (!this.rolling && this.middle !== this.props.index) this.rollTo(this.props.index);
  }

  private rollTo(index: number, behavior: ScrollBehavior = calm() ? 'instant' : 'smooth') {
    this.element.scrollTo({ top: index * this.rowHeight, behavior });
  }

  private rolled = () => {
    this.rolling?.();
    this.rolling = this.after(100, () => !this.held && this.rest());
  };

  private letGo = () => {
    this.held = false;
    if (this.rolling) this.rolled();
  };

  private rest() {
    this.rolling?.();
    this.rolling = this.tapped = undefined;
    if (this.middle !== this.props.index) this.props.onChange(this.middle);
  }

  build() {
    const { items, index, faint, height = 216 } = this.props;
    const { rowHeight } = this;
    return (
      <div
        ref={(element) => {
          if (element) this.element = element;
        }}
        data-wheel
        role="listbox"
        class="flex-1 snap-y snap-mandatory overflow-y-auto overscroll-none text-center [scrollbar-width:none]"
        style={{ height, paddingBlock: (height - rowHeight) / 2 }}
        onScroll={this.rolled}
        onKeyDown={(event) => {
          const row = moveFocus(event);
          if (row !== undefined) this.rollTo(row);
        }}
        onTouchStart={() => {
          this.held = true;
          this.tapped = undefined;
        }}
        onTouchEnd={this.letGo}
        onTouchCancel={this.letGo}
      >
        {items.map((item, row) => (
          <Tappable
            key={row}
            role="option"
            aria-selected={row === index}
            tabIndex={row === index ? 0 : -1}
            class={`flex snap-center items-center justify-center px-1 ${faint?.(row) ? 'opacity-30' : ''}`}
            style={{ height: rowHeight }}
            onTap={() => {
              this.tapped = row;
              this.rollTo(row);
            }}
          >
            <span class="truncate">{item}</span>
          </Tappable>
        ))}
      </div>
    );
  }
}
