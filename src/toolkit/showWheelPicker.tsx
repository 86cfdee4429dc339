import { type PickerTexts, showPicker } from './showPicker';
import { Wheels, type WheelsProps } from './Wheels';

interface WheelPickerProps extends PickerTexts, Pick<WheelsProps, 'columns' | 'selected'> {
  /** Gets the position of the chosen item in every column. */
  onConfirm: (selected: number[]) => void;
}

/** Lets the user choose one item of each column. */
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
