/** Formats a date in the mall's format, such as "2026-1-5". */
export const dayText = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
