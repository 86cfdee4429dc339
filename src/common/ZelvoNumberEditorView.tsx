import { Tappable } from '@/toolkit/Tappable';
import { StatefulView } from '@/toolkit/view';
import { QuantityField } from './QuantityField';
import { type QuantityProps, QuantityState } from './QuantityState';

/** The standard stepper: a bordered box. Tapping its label is the owner's to answer. */
export class ZelvoNumberEditorView extends StatefulView<QuantityProps & { onTap?: () => void }> {
  createState() {
    return new NumberEditorState();
  }
}

class NumberEditorState extends QuantityState<ZelvoNumberEditorView> {
  build() {
    this.takeOver();
    return (
      <div class="flex h-7 w-fit items-center divide-x-[0.5px] rounded border-[0.5px] border-TextBlackColor text-TextBlackColor">
        <Tappable class="w-8 text-center active:opacity-50" aria-label="-" onTap={() => this.minus()}>
          -
        </Tappable>
        {this.props.canEdit ? (
          <QuantityField controller={this.field} number={this.number} onChange={(text) => this.typed(text)} />
        ) : (
          <Tappable class="w-11 text-center text-sm" onTap={this.props.onTap}>
            {this.number}
          </Tappable>
        )}
        <Tappable class="w-8 text-center active:opacity-50" aria-label="+" onTap={() => this.plus()}>
          +
        </Tappable>
      </div>
    );
  }
}
