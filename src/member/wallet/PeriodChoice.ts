import { ZelvoDateTimeCaculateUtil } from '@/kit/ZelvoDateTimeCaculateUtil';
import { ZelvoDateTimeFormatUtil } from '@/kit/ZelvoDateTimeFormatUtil';

const dayText = (date: Date) => ZelvoDateTimeFormatUtil.formattedTime(date, 'yyyyMMdd');
const monthText = (date: Date) => ZelvoDateTimeFormatUtil.formattedTime(date, 'yyyyMM');

/** The first and last day of a period: `['2026-02-01', '2026-02-28']`. An empty array means all time. */
export type Period = [start?: string, end?: string];

/**
 * The month or range of days that the shopper is choosing. Clearing the choice removes the texts but keeps the dates,
 * so that the wheels of the date picker don't move.
 */
export class PeriodChoice {
  isOfDays: boolean;
  month: Date;
  monthText?: string;
  start: Date;
  startText?: string;
  end: Date;
  endText?: string;

  constructor([startDate, endDate]: Period = []) {
    const now = new Date();
    this.start = startDate ? ZelvoDateTimeFormatUtil.zvParseDate(startDate) : now;
    this.end = endDate ? ZelvoDateTimeFormatUtil.zvParseDate(endDate) : this.start;
    if (this.end < this.start) this.end = this.start;
    const isMonth = ZelvoDateTimeCaculateUtil.judgeIsMonth(this.start, this.end);
    this.month = isMonth ? this.start : now;
    this.isOfDays = !isMonth && !!startDate && !!endDate;
    this.startText = dayText(this.start);
    this.endText = dayText(this.end);
    this.monthText = monthText(this.month);
  }

  chooseMonth(month: Date) {
    this.month = month;
    this.monthText = monthText(month);
  }

  /** Sets the first or the last day. If the first day would then be later than the last day, sets both to `day`. */
  chooseDay(which: 'start' | 'end', day: Date) {
    const other = which === 'start' ? 'end' : 'start';
    this[which] = day;
    this[`${which}Text`] = dayText(day);
    if (this.start <= this.end) return;
    this[other] = day;
    this[`${other}Text`] = dayText(day);
  }

  clear() {
    if (this.isOfDays) this.startText = this.endText = undefined;
    else this.monthText = undefined;
  }

  get period(): Period {
    if (this.isOfDays) return this.startText && this.endText ? [this.startText, this.endText] : [];
    return this.monthText ? ZelvoDateTimeCaculateUtil.changeMonthDateToStartAndEnd(this.month) : [];
  }
}
