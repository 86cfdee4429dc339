/** "2026-1-5", as the mall writes a day. */
export const dayText = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
