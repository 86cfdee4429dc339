import type { Formatter } from '@/toolkit/formatters';

/** An amount of money: digits with at most one point and two decimals. Any other edit is refused. */
export const UsNumberTextInputFormatter: Formatter = (before, { text, caret }) => {
  if (text === '.') return { text: '0.', caret: caret + 1 };
  if (!/^\d*\.?\d*$/.test(text)) return before;
  const amount = text.replace(/(\.\d\d)\d+/, '$1');
  return { text: amount, caret: Math.min(caret, amount.length) };
};
