import { realText } from '@/models/json';

/** Returns an amount as text with one or two decimal places: 0.30000000000000004 → "0.3", 1250 → "1250.0". */
export const amountText = (amount: number) => realText(Math.round(amount * 100) / 100);
