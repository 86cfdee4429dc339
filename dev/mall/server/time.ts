/** Seconds since 1970. */
export const now = () => Math.floor(Date.now() / 1000);

export const day = 86_400;

/** "2024-05-06 07:08:09" in the mall's own time. */
export const timeText = (seconds: number) =>
  new Date((seconds + 8 * 3600) * 1000).toISOString().slice(0, 19).replace('T', ' ');

/** "2024-05-06", so many days from today. */
export const dateText = (days: number) => timeText(now() + days * day).slice(0, 10);
