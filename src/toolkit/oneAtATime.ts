import { sameWish, tapCount, vainTaps } from './taps';

/**
 * The same action, except that a call does nothing while an earlier one is still under way, or has only just ended:
 * its result must be on the screen before another tap can mean anything else. Whoever has tapped something else
 * meanwhile, like a choice in the sheet that the action opened, has seen it.
 */
export function oneAtATime<Values extends unknown[]>(action: (...values: Values) => Promise<unknown>) {
  let isRunning = false;
  let ended = Number.NEGATIVE_INFINITY;
  let startedBy = 0;
  let ignored = 0;
  return async (...values: Values) => {
    const hasTappedElsewhere = tapCount() - startedBy > ignored + 1;
    if (isRunning || (performance.now() - ended < sameWish && !hasTappedElsewhere)) {
      ignored++;
      if (isRunning) vainTaps.value++;
      return;
    }
    isRunning = true;
    startedBy = tapCount();
    ignored = 0;
    try {
      await action(...values);
    } finally {
      isRunning = false;
      ended = performance.now();
    }
  };
}
