import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

interface ZelvoTwoOptionsSelectorProps {
  leftText: string;
  rightText: string;
  /** The option that is selected initially: 0 for the left option, 1 for the right option. */
  initial?: number;
  onChange?: (index: number) => void;
  class?: string;
}

/** A pill-shaped switch with two options. */
export const ZelvoTwoOptionsSelector = view(() => new ZelvoTwoOptionsSelectorState());

class ZelvoTwoOptionsSelectorState extends ViewState<ZelvoTwoOptionsSelectorProps> {
  private selectedIndex = 0;

  override initState() {
    this.selectedIndex = this.props.initial ?? 0;
  }

  private choose(index: number) {
    if (index === this.selectedIndex) return;
    this.setState(() => (this.selectedIndex = index));
    this.props.onChange?.(index);
  }

  build() {
    const { leftText, rightText, class: classes = '' } = this.props;
    return (
      <div
        role="tablist"
        class={`grid h-[35px] grid-cols-2 overflow-hidden rounded-full bg-TransparentRedColor text-[15px] ${classes}`}
      >
        {[leftText, rightText].map((text, index) => (
          <Tappable
            key={index}
            role="tab"
            aria-selected={index === this.selectedIndex}
            class="flex items-center justify-center px-2 text-TextRedColor aria-selected:bg-linear-to-r aria-selected:from-TeambuyColorGradientStart aria-selected:to-TeambuyColorGradientEnd aria-selected:text-TextWhiteColor"
            onTap={() => this.choose(index)}
          >
            {text}
          </Tappable>
        ))}
      </div>
    );
  }
}
