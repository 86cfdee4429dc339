import { QuantityButton, QuantityField } from '@/common/QuantityField';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';

interface VoucherQuantityProps {
  number: number;
  /** The highest quantity that a shopper can buy. If it is missing or negative, there is no limit. */
  limit?: number;
  onChange: (number: number) => void;
}

/** A field for the number of vouchers, with plus and minus buttons. Shows a toast when the limit is reached. */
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

  /** Returns whether `number` has reached the limit, and shows a toast if it has. */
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

  /** Applies the typed number. Does nothing if the field is empty. */
  private typed(text: string) {
    if (text !== '') this.put(this.isAtLimit(Number(text)) ? this.props.limit! : Number(text));
  }

  build() {
    const { number } = this.props;
    return (
      <div class="flex shrink-0 items-center">
        <QuantityButton sign="-" picture={R.assetsImagesOrluneIconJian} onTap={() => this.put(number - 1)} />
        <QuantityField controller={this.field} number={number} onChange={(text) => this.typed(text)} />
        <QuantityButton sign="+" picture={R.assetsImagesOrluneIconJia} onTap={() => this.plus()} />
      </div>
    );
  }
}
