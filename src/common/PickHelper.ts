import { showDatePicker } from '@/toolkit/showDatePicker';
import { showWheelPicker } from '@/toolkit/showWheelPicker';

const texts = { cancel: '取消', confirm: '确定' };

type Picker<Show extends (props: never) => unknown> = Omit<Parameters<Show>[0], keyof typeof texts>;

/** Functions that open a picker at the bottom of the screen, with the usual labels on its buttons. */
export const PickHelper = {
  /** `onConfirm` is called with the index of the chosen item in each column. */
  openModalPicker: (picker: Picker<typeof showWheelPicker>) => showWheelPicker({ ...texts, ...picker }),

  openDateTimePicker: (picker: Picker<typeof showDatePicker>) =>
    showDatePicker({ ...texts, label: (number, part) => `${number}${'年月日'[part]}`, ...picker }),
};
