import { afterEach, expect, test, vi } from 'vitest';
import { Lifetime } from './Lifetime';

afterEach(() => {
  vi.useRealTimers();
});

test('a timer can wait for two months', () => {
  vi.useFakeTimers();
  const day = 24 * 3600 * 1000;
  const lifetime = new Lifetime();
  const done: string[] = [];
  lifetime.after(60 * day, () => done.push('sale'));
  const callOff = lifetime.after(60 * day, () => done.push('called off'));
  vi.advanceTimersByTime(60 * day - 1);
  expect(done).toEqual([]);
  callOff();
  vi.advanceTimersByTime(1);
  expect(done).toEqual(['sale']);
});
