import { TextController } from '@/toolkit/TextController';
import { ViewState } from '@/toolkit/view';

export interface QuantityProps {
  /** The quantity to start with. If the parent view changes it later, the field shows the new value. */
  number: number;
  /** Whether the shopper can type the quantity. */
  canEdit?: boolean;
  /** Whether the plus and minus buttons work. */
  canChange?: boolean;
  minNumber?: number;
  /** 0 means no limit. */
  maxNumber?: number;
  onChange?: (number: number) => void;
}

const atLeastOne = (number: number) => (number > 0 ? number : 1);

/** The base class of both quantity fields, `ZelvoNumberEditorView` and `CustomNumberEditorView`. */
export abstract class QuantityState<P extends QuantityProps = QuantityProps> extends ViewState<P> {
  protected number = 1;
  private ownersNumber = 1;
  protected field = new TextController();

  override initState() {
    this.takeOver();
    this.field.text = String(this.number);
  }

  /** Shows the new quantity if `props.number` has changed. Call this at the start of `build`. */
  protected takeOver() {
    const { number } = this.props;
    if (number === this.ownersNumber) return;
    this.ownersNumber = atLeastOne(number);
    this.number = this.ownersNumber;
  }

  protected minus() {
    const { canChange, minNumber = 1 } = this.props;
    if (canChange && this.number - 1 >= minNumber) this.put(this.number - 1);
  }

  protected plus() {
    const { canChange, maxNumber = 0 } = this.props;
    if (canChange && (maxNumber === 0 || this.number + 1 <= maxNumber)) this.put(this.number + 1);
  }

  /** Handles typed text. If the field is empty, the quantity stays the same. */
  protected typed(text: string) {
    const number = text === '' ? this.number : Number(text);
    if (number > 0) this.change(number);
    else this.put(1);
  }

  private put(number: number) {
    this.field.text = String(number);
    this.change(number);
  }

  private change(number: number) {
    this.setState(() => (this.number = number));
    this.props.onChange?.(number);
  }
}
