import { ZelvoDateTimeFormatUtil } from './ZelvoDateTimeFormatUtil';

const lastDayOfMonth = (date: Date) => new Date(date.getFullYear(), date.getMonth() + 1, 0);

export const ZelvoDateTimeCaculateUtil = {
  /** The first and the last day of the month as texts. */
  changeMonthDateToStartAndEnd(month: Date): [string, string] {
    const day = (date: Date) => ZelvoDateTimeFormatUtil.formattedTime(date, 'yyyyMMdd');
    return [day(new Date(month.getFullYear(), month.getMonth(), 1)), day(lastDayOfMonth(month))];
  },

  /** Whether the two days span exactly one calendar month. */
  judgeIsMonth(start: Date, end: Date) {
    return start.getDate() === 1 && lastDayOfMonth(start).toDateString() === end.toDateString();
  },

  /** Below 0 when the first time is the later one, above 0 when it is the earlier one. */
  judgeTwoTime2(first?: Date, second?: Date) {
    return first && second ? Math.sign(second.getTime() - first.getTime()) : -2;
  },
};
