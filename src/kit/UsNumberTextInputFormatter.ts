import type { Formatter } from '@/toolkit/formatters';

/** For amounts of money. Accepts only digits and one decimal point, and drops all decimals after the second. */
export const UsNumberTextInputFormatter: Formatter = (before, { text, caret }) => {
  if (text === '.') return { text: '0.', caret: caret + 1 };
  if (!/^\d*\.?\d*$/.test(text)) return before;
  const amount = text.replace(/(\.\d\d)\d+/, '$1');
  return { text: amount, caret: Math.min(caret, amount.length) };
};
