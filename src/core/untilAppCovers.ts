import { Lifetime } from '@/toolkit/Lifetime';

/**
 * Waits, after a call that opens a page of the app, until that page covers the module, `done` has settled, or 3 s have
 * passed. Inside `oneAtATime`, this keeps a second tap from opening the page again.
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
