import { sameWish } from './taps';

/**
 * The same action, except that a call does nothing while an earlier one is still under way, or has only just ended:
 * its result must be on the screen before another tap can mean anything else.
 */
export function oneAtATime<Values extends unknown[]>(action: (...values: Values) => Promise<unknown>) {
  let busy = false;
  return async (...values: Values) => {
    if (busy) return;
    busy = true;
    try {
      await action(...values);
    } finally {
      setTimeout(() => {
        busy = false;
      }, sameWish);
    }
  };
}
