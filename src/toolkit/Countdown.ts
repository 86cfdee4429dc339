import { Notifier } from './Notifier';

/** Hours, minutes and seconds of so many seconds, as a clock shows them. */
export const clockParts = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map((part) =>
    String(part).padStart(2, '0'),
  );

/**
 * Seconds left; listeners hear each one. Read from the clock, as a hidden page gets its timers late, and
 * over by itself at 0.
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
