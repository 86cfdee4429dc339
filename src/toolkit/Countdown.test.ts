import { afterEach, expect, test, vi } from 'vitest';
import { Countdown } from './Countdown';

afterEach(() => {
  vi.useRealTimers();
});

test('a countdown skips the seconds that passed while the page was hidden', () => {
  vi.useFakeTimers();
  const countdown = new Countdown();
  const told: number[] = [];
  countdown.listen((left) => told.push(left));
  countdown.start(59);
  vi.advanceTimersByTime(2000);
  vi.setSystemTime(Date.now() + 54_000);
  vi.advanceTimersByTime(10_000);
  expect(told).toEqual([59, 58, 57, 2, 1, 0]);
  expect(vi.getTimerCount()).toBe(0);
});
