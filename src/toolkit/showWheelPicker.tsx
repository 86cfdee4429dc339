import { type PickerTexts, showPicker } from './showPicker';
import { Wheels, type WheelsProps } from './Wheels';

interface WheelPickerProps extends PickerTexts, Pick<WheelsProps, 'columns' | 'selected'> {
  /** Called with the index of the chosen item in each column. */
  onConfirm: (selected: number[]) => void;
}

/** Opens a picker in which the shopper chooses one item in each column. */
export function showWheelPicker({ columns, selected, onConfirm, ...texts }: WheelPickerProps) {
  let chosen = selected ?? columns.map(() => 0);
  const wheels = (
    <Wheels
      columns={columns}
      selected={chosen}
      onChange={(now) => {
        chosen = now;
      }}
    />
  );
  return showPicker(wheels, texts, () => onConfirm(chosen));
}
