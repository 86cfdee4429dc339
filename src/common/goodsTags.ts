/**
 * Returns a reduced price in tenths of the usual price, such as "8.5" for a price of 85 instead of 100. By default, the
 * result is truncated to one decimal place. Returns undefined if the price isn't lower than the usual price.
 */
export function discount(price?: string, usualPrice?: string, toWhole = Math.floor) {
  // For a price of 57 instead of 100, JavaScript computes 56.99999999999999 percent. Without the added 1e-9, that would
  // be truncated to 56.
  const percent = toWhole((Number(price || Number.NaN) / Number(usualPrice)) * 100 + 1e-9);
  return percent < 100 ? (percent / 10).toFixed(1) : undefined;
}

type Flags = { [Flag in 'is_hot' | 'is_new' | 'is_best']?: number };

/** Returns the labels of a product, such as "new". */
export const salesTags = ({ is_hot, is_new, is_best }: Flags) => [
  ...(is_hot === 1 ? ['热销'] : []),
  ...(is_new === 1 ? ['新品'] : []),
  ...(is_best === 1 ? ['精品'] : []),
];
