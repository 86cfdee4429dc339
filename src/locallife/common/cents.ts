/** Converts a price to cents, which all calculations use. Text that isn't a number counts as 0. */
export const cents = (price = '') => Math.round(Number(price) * 100) || 0;

/** Formats an amount in cents: 1250 becomes "12.50". */
export const centsText = (cents: number) => (cents / 100).toFixed(2);

/** Formats an amount in cents: 1250 becomes "￥12.50". */
export const yuan = (cents?: number) => cents !== undefined && `￥${centsText(cents)}`;
