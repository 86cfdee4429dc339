import type { Formatter } from '@/toolkit/formatters';

/** Restricts a text field to amounts of money: digits, one decimal point and at most two decimal places. */
export const UsNumberTextInputFormatter: Formatter = (before, { text, caret }) => {
  if (text === '.') return { text: '0.', caret: caret + 1 };
  if (!/^\d*\.?\d*$/.test(text)) return before;
  const amount = text.replace(/(\.\d\d)\d+/, '$1');
  return { text: amount, caret: Math.min(caret, amount.length) };
};
