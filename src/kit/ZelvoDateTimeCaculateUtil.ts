import { ZelvoDateTimeFormatUtil } from './ZelvoDateTimeFormatUtil';

const lastDayOfMonth = (date: Date) => new Date(date.getFullYear(), date.getMonth() + 1, 0);

export const ZelvoDateTimeCaculateUtil = {
  /** Returns the first and the last day of the month as text, such as "2021-03-01". */
  changeMonthDateToStartAndEnd(month: Date): [string, string] {
    const day = (date: Date) => ZelvoDateTimeFormatUtil.formattedTime(date, 'yyyyMMdd');
    return [day(new Date(month.getFullYear(), month.getMonth(), 1)), day(lastDayOfMonth(month))];
  },

  /** Returns whether the two days are the first and the last day of the same month. */
  judgeIsMonth(start: Date, end: Date) {
    return start.getDate() === 1 && lastDayOfMonth(start).toDateString() === end.toDateString();
  },

  /** Returns 1 if the first time is earlier, -1 if it is later, 0 if both are the same, and -2 if a time is missing. */
  judgeTwoTime2(first?: Date, second?: Date) {
    return first && second ? Math.sign(second.getTime() - first.getTime()) : -2;
  },
};
