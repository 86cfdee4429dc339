/** Returns the current time in seconds since 1970. */
export const now = () => Math.floor(Date.now() / 1000);

export const day = 86_400;

/** Returns a time as text, such as "2024-05-06 07:08:09", in the mall's time zone. */
export const timeText = (seconds: number) =>
  new Date((seconds + 8 * 3600) * 1000).toISOString().slice(0, 19).replace('T', ' ');

/** Returns the date `days` days from today, such as "2024-05-06". */
export const dateText = (days: number) => timeText(now() + days * day).slice(0, 10);
