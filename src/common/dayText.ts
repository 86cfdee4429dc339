/** Formats a date as the mall does: "2026-1-5". */
export const dayText = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
