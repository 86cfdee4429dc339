import { TextController } from '@/toolkit/TextController';
import { ViewState } from '@/toolkit/view';

export interface QuantityProps {
  /** The number that the owner holds. */
  number: number;
  /** The number is a field for typing instead of a label. */
  canEdit?: boolean;
  /** The buttons act. */
  canChange?: boolean;
  minNumber?: number;
  /** 0: as many as one likes. */
  maxNumber?: number;
  onChange?: (number: number) => void;
}

const atLeastOne = (number: number) => (number > 0 ? number : 1);

/** What both steppers do: they keep the number shown, and take over the owner's whenever that changes. */
export abstract class QuantityState<P extends QuantityProps = QuantityProps> extends ViewState<P> {
  protected number = 1;
  private ownersNumber = 1;
  protected field = new TextController();

  override initState() {
    this.takeOver();
    this.field.text = String(this.number);
  }

  /** For the start of every build. */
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

  /** An emptied field keeps the number. */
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
