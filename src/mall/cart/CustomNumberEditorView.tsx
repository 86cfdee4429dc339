import { QuantityButton, QuantityField } from '@/common/QuantityField';
import { R } from '@/kit/R';
import { QuantityState } from '@/mall/goods/QuantityState';
import { view } from '@/toolkit/view';

/** The quantity field in the cart, with a minus and a plus button. */
export const CustomNumberEditorView = view(() => new CustomNumberEditorState());

class CustomNumberEditorState extends QuantityState {
  build() {
    this.takeOver();
    return (
      <div class="flex h-6 w-fit items-center text-TextBlackColor">
        <QuantityButton sign="-" picture={R.assetsImagesIconZupoXijianquq} onTap={() => this.minus()} />
        {this.props.canEdit ? (
          <QuantityField controller={this.field} number={this.number} onChange={(text) => this.typed(text)} />
        ) : (
          // A tap on the number does nothing. Without this handler, browsers would redirect the tap to a nearby button.
          <span class="w-9 text-center text-sm" onClick={(event) => event.stopPropagation()}>
            {this.number}
          </span>
        )}
        <QuantityButton sign="+" picture={R.assetsImagesIconZupoTinajijeia} onTap={() => this.plus()} />
      </div>
    );
  }
}
