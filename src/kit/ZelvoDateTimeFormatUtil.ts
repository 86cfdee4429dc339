const layouts = {
  yyyyMMddHHmmss: ['yyyy', '-', 'mm', '-', 'dd', ' ', 'HH', ':', 'nn', ':', 'ss'],
  yyyyMMddHHmm: ['yyyy', '-', 'mm', '-', 'dd', ' ', 'HH', ':', 'nn'],
  yyyyMMdd: ['yyyy', '-', 'mm', '-', 'dd'],
  yyyyMM: ['yyyy', '-', 'mm'],
};

export type FormattedType = keyof typeof layouts;

const two = (part: number) => String(Math.trunc(part)).padStart(2, '0');

/** Converts local dates and times to text and back. */
export const ZelvoDateTimeFormatUtil = {
  formattedTime(date: Date, type: FormattedType = 'yyyyMMddHHmmss') {
    return ZelvoDateTimeFormatUtil.zvFormatDate(date, layouts[type]);
  },

  /**
   * Joins the `formats` into one string. The entries "yyyy", "mm", "dd", "HH", "nn" (minutes) and "ss" are replaced
   * with the values of the date.
   */
  zvFormatDate(date = new Date(), formats = layouts.yyyyMMdd) {
    const fields: Record<string, string> = {
      yyyy: String(date.getFullYear()),
      mm: two(date.getMonth() + 1),
      dd: two(date.getDate()),
      HH: two(date.getHours()),
      nn: two(date.getMinutes()),
      ss: two(date.getSeconds()),
    };
    return formats.map((part) => fields[part] ?? part).join('');
  },

  /**
   * Parses a date such as "2021-03-07 09:05:02" or "2021/03/07". If the text contains no time, returns the start of the
   * day or, with `isEnd`, the end of the day.
   */
  zvParseDate(text: string, isEnd = false) {
    const [day = '', time = isEnd ? '23:59:59' : '00:00:00'] = text.replaceAll('/', '-').split(' ');
    const date = new Date(`${day}T${time}`);
    if (Number.isNaN(date.getTime())) throw new RangeError(`Not a date: ${text}`);
    return date;
  },

  /** Formats a playback time as "05:09" or, after the first hour, as "1:05:09". */
  zvFormatVideoTime(ms: number) {
    const seconds = ms / 1000;
    if (ms <= 3_600_000) return `${two(seconds / 60)}:${two(seconds % 60)}`;
    return `${Math.trunc(seconds / 3600)}:${two((seconds / 60) % 60)}:${two(seconds % 60)}`;
  },

  /** Formats a playback time as 05'09". */
  zvFormatVideoTimeStyle2(ms: number) {
    return `${ZelvoDateTimeFormatUtil.zvFormatVideoTime(ms).replaceAll(':', "'")}"`;
  },
};
