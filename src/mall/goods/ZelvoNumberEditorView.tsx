import { QuantityField } from '@/common/QuantityField';
import { Tappable } from '@/toolkit/Tappable';
import { view } from '@/toolkit/view';
import { type QuantityProps, QuantityState } from './QuantityState';

// The tap area is larger than the small button.
const buttonClass = 'relative w-8 text-center after:absolute after:-inset-x-1 after:-inset-y-2';

/** The standard quantity field, with a border. Without `canEdit`, tapping the number calls `onTap`. */
export const ZelvoNumberEditorView = view(() => new NumberEditorState());

class NumberEditorState extends QuantityState<QuantityProps & { onTap?: () => void }> {
  build() {
    this.takeOver();
    return (
      <div class="flex h-7 w-fit items-center divide-x-[0.5px] rounded border-[0.5px] border-TextBlackColor text-TextBlackColor">
        <Tappable class={buttonClass} aria-label="-" onTap={() => this.minus()}>
          -
        </Tappable>
        {this.props.canEdit ? (
          <QuantityField controller={this.field} number={this.number} onChange={(text) => this.typed(text)} />
        ) : (
          <Tappable class="w-11 text-center text-sm" onTap={this.props.onTap}>
            {this.number}
          </Tappable>
        )}
        <Tappable class={buttonClass} aria-label="+" onTap={() => this.plus()}>
          +
        </Tappable>
      </div>
    );
  }
}
