import { repeatedTaps } from './taps';

/**
 * Returns a tap handler that loads something and then opens it. If the shopper taps several rows before the answer
 * comes, only the last one opens. Another tap on the same row doesn't load it again.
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
