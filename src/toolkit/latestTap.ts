import { repeatedTaps } from './taps';

/**
 * Returns a tap handler for the rows of a list. It loads the data of the tapped row with `ask`, and then opens the row
 * with `open`. If the shopper taps several rows while data is loading, only the last row opens. A second tap on a row
 * that is still loading doesn't load it again.
 */
export function latestTap<Value, Answer>(
  ask: (value: Value) => Promise<Answer>,
  open: (answer: Answer, value: Value) => unknown,
) {
  let latest: { value: Value } | undefined;
  return async (value: Value) => {
    if (latest?.value === value) {
      repeatedTaps.value++;
      return;
    }
    const own = { value };
    latest = own;
    try {
      const answer = await ask(value);
      if (latest === own) open(answer, value);
    } finally {
      if (latest === own) latest = undefined;
    }
  };
}
