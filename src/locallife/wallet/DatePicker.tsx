import { CustomCupertinoLocalizations } from '@/kit/CustomCupertinoLocalizations';
import { DateWheel } from '@/toolkit/DateWheel';
import { ModalButton } from '@/toolkit/ModalButton';
import { showBottomSheet } from '@/toolkit/showBottomSheet';

export const DatePicker = {
  /**
   * Opens a date picker that starts with today's date. There is no confirm button, so `onChange` is called for each
   * date that the merchant selects.
   */
  showCupertinoDatePicker(onChange: (date: Date) => void) {
    return showBottomSheet(
      <>
        <ModalButton
          class="h-12 w-full text-[15px]"
          action={{
            text: (
              <>
                选择时间
                <span class="absolute right-[15px] text-action">关闭</span>
              </>
            ),
          }}
        />
        <DateWheel
          min={new Date(2000, 0, 1)}
          max={new Date(new Date().getFullYear() + 10, 11, 31)}
          label={CustomCupertinoLocalizations.dateLabel}
          onChange={onChange}
        />
      </>,
    );
  },
};
