import { DateWheel, type DateWheelProps, nearestDate, partsOf } from './DateWheel';
import { type PickerTexts, showPicker } from './showPicker';

interface DatePickerProps extends PickerTexts, Pick<DateWheelProps, 'value' | 'min' | 'max' | 'label'> {
  onConfirm: (date: Date) => void;
}

export function showDatePicker({
  value = new Date(),
  min,
  max,
  label,
  onConfirm,
  ...texts
}: DatePickerProps) {
  let chosen = nearestDate(partsOf(value), min, max);
  const wheel = (
    <DateWheel
      value={chosen}
      min={min}
      max={max}
      label={label}
      onChange={(now) => {
        chosen = now;
      }}
    />
  );
  return showPicker(wheel, texts, () => onConfirm(chosen));
}
