import { ZelvoDateTimeFormatUtil } from '@/kit/ZelvoDateTimeFormatUtil';
import { S } from '@/texts/S';

interface Dated {
  /** A time such as "2026-02-07 10:20:30". */
  add_time: string;
}

const monthOf = (record?: Dated) => record?.add_time.slice(0, 7);

/** Returns the heading above the first record of a month. Returns undefined for all other records. */
export function monthHeader(record: Dated, before?: Dated, now = new Date()) {
  const month = monthOf(record);
  if (!month || month === monthOf(before)) return undefined;
  if (month === ZelvoDateTimeFormatUtil.formattedTime(now, 'yyyyMM')) return S.this_month;
  return month.slice(5) + S.month_split;
}
