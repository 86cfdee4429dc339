import { vainTaps } from './taps';

/**
 * For a tap that opens something only once an answer is there: another tap for the same value waits along, one for
 * another value counts instead, and what the first one asked for opens no more.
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
