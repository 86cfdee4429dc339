/** Converts a price to cents, which all calculations use. Text that isn't a number counts as 0. */
export const cents = (price = '') => Math.round(Number(price) * 100) || 0;

/** 1250 → "12.50" */
export const centsText = (cents: number) => (cents / 100).toFixed(2);

/** 1250 → "￥12.50" */
export const yuan = (cents?: number) => cents !== undefined && `￥${centsText(cents)}`;
