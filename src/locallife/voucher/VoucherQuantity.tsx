import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { QuantityField } from '@/common/QuantityField';
import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';

interface VoucherQuantityProps {
  number: number;
  /** The most that one shopper may buy; below 0, or absent, as many as one likes. */
  limit?: number;
  onChange: (number: number) => void;
}

// A finger may miss the small buttons by a little.
const buttonClass = 'relative size-6 after:absolute after:-inset-2.5 active:opacity-50';

/** How many vouchers are bought. Who wants more than the limit is told. */
export const VoucherQuantity = view(() => new VoucherQuantityState());

class VoucherQuantityState extends ViewState<VoucherQuantityProps> {
  private field = new TextController();

  override initState() {
    this.field.text = String(this.props.number);
  }

  private put(number: number) {
    const atLeastOne = Math.max(number, 1);
    this.field.text = String(atLeastOne);
    this.props.onChange(atLeastOne);
  }

  /** True, and told, when no more than this can be bought. */
  private isAtLimit(number: number) {
    const { limit = -1 } = this.props;
    if (limit < 0 || number < limit) return false;
    ZelvoBaseApp.showAndDismiss('normal', `该商品限购${limit}件`);
    return true;
  }

  private plus() {
    const { number } = this.props;
    if (!this.isAtLimit(number)) this.put(number + 1);
  }

  /** An emptied field keeps the number. */
  private typed(text: string) {
    if (text !== '') this.put(this.isAtLimit(Number(text)) ? this.props.limit! : Number(text));
  }

  build() {
    const { number } = this.props;
    return (
      <div class="flex shrink-0 items-center">
        <Tappable class={buttonClass} aria-label="-" onTap={() => this.put(number - 1)}>
          <AssetImage src={R.assetsImagesOrluneIconJian} class="size-full" />
        </Tappable>
        <QuantityField controller={this.field} number={number} onChange={(text) => this.typed(text)} />
        <Tappable class={buttonClass} aria-label="+" onTap={() => this.plus()}>
          <AssetImage src={R.assetsImagesOrluneIconJia} class="size-full" />
        </Tappable>
      </div>
    );
  }
}
