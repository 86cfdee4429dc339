import { QuantityField } from '@/common/QuantityField';
import { R } from '@/kit/R';
import { QuantityState } from '@/mall/goods/QuantityState';
import { Tappable } from '@/toolkit/Tappable';
import { view } from '@/toolkit/view';

// A finger may miss the small buttons by a little.
const buttonClass = 'relative size-6 after:absolute after:-inset-2.5 active:opacity-50';

/** The cart's stepper: two pictures around the number. */
export const CustomNumberEditorView = view(() => new CustomNumberEditorState());

class CustomNumberEditorState extends QuantityState {
  build() {
    this.takeOver();
    return (
      <div class="flex h-6 w-fit items-center text-TextBlackColor">
        <Tappable class={buttonClass} aria-label="-" onTap={() => this.minus()}>
          <img class="size-full" src={R.assetsImagesIconZupoXijianquq} alt="" />
        </Tappable>
        {this.props.canEdit ? (
          <QuantityField controller={this.field} number={this.number} onChange={(text) => this.typed(text)} />
        ) : (
          <span class="w-9 text-center text-sm">{this.number}</span>
        )}
        <Tappable class={buttonClass} aria-label="+" onTap={() => this.plus()}>
          <img class="size-full" src={R.assetsImagesIconZupoTinajijeia} alt="" />
        </Tappable>
      </div>
    );
  }
}
