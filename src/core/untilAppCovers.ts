import { Lifetime } from '@/toolkit/Lifetime';

/**
 * After a call that has the native app show something: ends when that covers the module, when `done` has settled, or
 * after the time that it should have taken. Until then a tap would start the same thing again.
 */
export async function untilAppCovers(done: Promise<unknown>) {
  const waiting = new Lifetime();
  await new Promise<void>((resolve) => {
    const end = () => resolve();
    done.then(end, end);
    waiting.after(3000, end);
    document.addEventListener('visibilitychange', end);
    waiting.own(() => document.removeEventListener('visibilitychange', end));
  });
  waiting.end();
}
