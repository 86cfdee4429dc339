import { Lifetime } from '@/toolkit/Lifetime';

/**
 * Waits until one of the app's own pages covers the module. Call this function right after opening such a page. The
 * wait also ends when `done` settles, or after 3 s. Inside `oneAtATime`, this prevents a second tap from opening the
 * page again.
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
