import { Notifier } from './Notifier';

/** Splits a number of seconds into hours, minutes and seconds, each as text with at least two digits. */
export const clockParts = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map((part) =>
    String(part).padStart(2, '0'),
  );

/**
 * Counts down to 0, and calls its listeners every second with the number of seconds left. The time left is calculated
 * from the clock, because timers run late while the page is hidden.
 */
export class Countdown extends Notifier<number> {
  private timer?: ReturnType<typeof setTimeout>;
  private end = 0;

  constructor() {
    super(0);
  }

  start(seconds: number) {
    this.end = Date.now() + seconds * 1000;
    this.tick();
  }

  stop() {
    clearTimeout(this.timer);
  }

  private tick() {
    this.stop();
    const left = Math.max(this.end - Date.now(), 0);
    this.value = Math.ceil(left / 1000);
    if (left > 0) this.timer = setTimeout(() => this.tick(), left % 1000 || 1000);
  }
}
