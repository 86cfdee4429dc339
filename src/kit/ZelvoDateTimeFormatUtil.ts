const layouts = {
  yyyyMMddHHmmss: ['yyyy', '-', 'mm', '-', 'dd', ' ', 'HH', ':', 'nn', ':', 'ss'],
  yyyyMMddHHmm: ['yyyy', '-', 'mm', '-', 'dd', ' ', 'HH', ':', 'nn'],
  yyyyMMdd: ['yyyy', '-', 'mm', '-', 'dd'],
  yyyyMM: ['yyyy', '-', 'mm'],
};

export type FormattedType = keyof typeof layouts;

const two = (part: number) => String(Math.trunc(part)).padStart(2, '0');

/** Local dates and times as texts, and back. */
export const ZelvoDateTimeFormatUtil = {
  formattedTime(date: Date, type: FormattedType = 'yyyyMMddHHmmss') {
    return ZelvoDateTimeFormatUtil.zvFormatDate(date, layouts[type]);
  },

  /** `formats` says what follows what: "yyyy", "mm", "dd", "HH", "nn" (minutes), "ss", or a text that stays. */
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
