import { ViewState, view } from './view';
import { Wheel, type WheelSize } from './Wheel';
import { WheelFrame } from './Wheels';

export interface DateWheelProps extends WheelSize {
  /** Where the wheels stand at first; today unless said. */
  value?: Date;
  min?: Date;
  max?: Date;
  /** Leaves out the wheel of days. */
  monthsOnly?: boolean;
  /** What a row reads; `part` is 0 for years, 1 for months, 2 for days. */
  label?: (number: number, part: number) => string;
  /** Called whenever a wheel has come to rest on another day. */
  onChange: (date: Date) => void;
}

/** Wheels for a day or a month. They hold every month and every day, and roll back from one that can't be. */
export const DateWheel = view(() => new DateWheelState());

const first = new Date(1900, 0, 1);
const last = new Date(2100, 11, 31);

/** The nearest day that exists and lies within the limits. Months count from 1. */
export function nearestDate([year, month, day]: number[], min = first, max = last): Date {
  const lastOfMonth = new Date(year!, month!, 0).getDate();
  const date = new Date(year!, month! - 1, Math.min(day!, lastOfMonth));
  const nearest = date < min ? min : date > max ? max : date;
  return new Date(nearest.getFullYear(), nearest.getMonth(), nearest.getDate());
}

export const partsOf = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()];
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

class DateWheelState extends ViewState<DateWheelProps> {
  private date!: number[];

  override initState() {
    this.date = this.nearest(partsOf(this.props.value ?? new Date()));
  }

  private nearest(date: number[]) {
    return partsOf(nearestDate(date, this.props.min, this.props.max));
  }

  private change(part: number, number: number) {
    const before = String(this.date);
    // Redrawn in any case: the wheel may stand on a day that can't be.
    this.setState(() => (this.date = this.nearest(this.date.with(part, number))));
    const [year, month, day] = this.date;
    if (String(this.date) !== before) this.props.onChange(new Date(year!, month! - 1, day));
  }

  build() {
    const { min = first, max = last, monthsOnly, label = String, height, rowHeight } = this.props;
    const columns = [range(min.getFullYear(), max.getFullYear()), range(1, 12), range(1, 31)];
    return (
      <WheelFrame rowHeight={rowHeight}>
        {columns.slice(0, monthsOnly ? 2 : 3).map((numbers, part) => (
          <Wheel
            key={part}
            items={numbers.map((number) => label(number, part))}
            index={this.date[part]! - numbers[0]!}
            faint={(row) => this.nearest(this.date.with(part, numbers[row]!))[part] !== numbers[row]}
            onChange={(row) => this.change(part, numbers[row]!)}
            height={height}
            rowHeight={rowHeight}
          />
        ))}
      </WheelFrame>
    );
  }
}
