import { doubleTapTime, repeatedTaps, tapCount } from './taps';

/**
 * Returns a tap handler that runs `action`. Further taps are ignored while the action is running, and for 0.5 s after
 * that, because the shopper can't have seen the result yet. The extra 0.5 s is skipped if they have tapped something
 * else in the meantime, such as a choice in a sheet that the action opened.
 */
export function oneAtATime<Values extends unknown[]>(action: (...values: Values) => Promise<unknown>) {
  let isRunning = false;
  let ended = Number.NEGATIVE_INFINITY;
  let startedBy = 0;
  let ignored = 0;
  return async (...values: Values) => {
    const hasTappedElsewhere = tapCount() - startedBy > ignored + 1;
    if (isRunning || (performance.now() - ended < doubleTapTime && !hasTappedElsewhere)) {
      ignored++;
      if (isRunning) repeatedTaps.value++;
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
