export type FormattedType = 'yyyyMMddHHmmss' | 'yyyyMMddHHmm' | 'yyyyMMdd' | 'yyyyMM';

const two = (part: number) => String(Math.trunc(part)).padStart(2, '0');

/** Local dates and times as texts, and back. */
export const ZelvoDateTimeFormatUtil = {
  formattedTime(date: Date, type: FormattedType = 'yyyyMMddHHmmss') {
    const month = `${date.getFullYear()}-${two(date.getMonth() + 1)}`;
    if (type === 'yyyyMM') return month;
    const day = `${month}-${two(date.getDate())}`;
    if (type === 'yyyyMMdd') return day;
    const minute = `${day} ${two(date.getHours())}:${two(date.getMinutes())}`;
    return type === 'yyyyMMddHHmm' ? minute : `${minute}:${two(date.getSeconds())}`;
  },

  /** Reads "2021-03-07" or "2021/03/07", with a time or as the start (or `isEnd`, the end) of that day. */
  zvParseDate(text: string, isEnd = false) {
    const [day = '', time = isEnd ? '23:59:59' : '00:00:00'] = text.replaceAll('/', '-').split(' ');
    const date = new Date(`${day}T${time}`);
    if (Number.isNaN(date.getTime())) throw new RangeError(`Not a date: ${text}`);
    return date;
  },

  /** A span of a video: "05:09", beyond an hour "1:05:09". */
  zvFormatVideoTime(ms: number) {
    const seconds = ms / 1000;
    if (ms <= 3_600_000) return `${two(seconds / 60)}:${two(seconds % 60)}`;
    return `${Math.trunc(seconds / 3600)}:${two((seconds / 60) % 60)}:${two(seconds % 60)}`;
  },

  /** The same in the style of a length: 05'09". */
  zvFormatVideoTimeStyle2(ms: number) {
    return `${ZelvoDateTimeFormatUtil.zvFormatVideoTime(ms).replaceAll(':', "'")}"`;
  },
};
