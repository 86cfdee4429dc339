import { vainTaps } from './taps';

/**
 * Returns a tap handler that loads something and then opens it. If the shopper taps several rows before the answer
 * comes, only the last one opens. Another tap on the same row doesn't load it again.
 */
export function latestWish<Value, Answer>(
  ask: (value: Value) => Promise<Answer>,
  open: (answer: Answer, value: Value) => unknown,
) {
  let wish: { value: Value } | undefined;
  return async (value: Value) => {
    if (wish?.value === value) {
      vainTaps.value++;
      return;
    }
    const own = { value };
    wish = own;
    try {
      const answer = await ask(value);
      if (wish === own) open(answer, value);
    } finally {
      if (wish === own) wish = undefined;
    }
  };
}
