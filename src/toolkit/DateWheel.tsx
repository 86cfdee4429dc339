import { ViewState, view } from './view';
import { Wheel, type WheelSize } from './Wheel';
import { WheelFrame } from './Wheels';

export interface DateWheelProps extends WheelSize {
  /** The initially selected date; today by default. */
  value?: Date;
  min?: Date;
  max?: Date;
  /** Whether the shopper chooses only a year and a month. */
  monthsOnly?: boolean;
  /** Returns the text for a number on a wheel. `part` is 0 for the year, 1 for the month and 2 for the day. */
  label?: (number: number, part: number) => string;
  /** Called when a wheel has stopped and the date has changed. */
  onChange: (date: Date) => void;
}

/**
 * Wheels for choosing a day or a month. They always list 12 months and 31 days. If the shopper chooses a date that
 * doesn't exist or isn't allowed, the wheels roll to the nearest allowed date.
 */
export const DateWheel = view(() => new DateWheelState());

const first = new Date(1900, 0, 1);
const last = new Date(2100, 11, 31);

/** Returns the nearest date that exists and is between `min` and `max`. `month` is 1 for January. */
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
    // The wheels are redrawn even if the date stays the same, because a wheel that has stopped at a forbidden day must
    // roll back.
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
