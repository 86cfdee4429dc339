/**
 * The price in tenths of the usual one: 85 of 100 is "8.5". The rest is cut off, unless it is to be rounded.
 * Nothing when the price isn't lower.
 */
export function discount(price?: string, usualPrice?: string, toWhole = Math.floor) {
  // 57 of 100 comes out as 56.99999999999999 percent; hence a hair more.
  const percent = toWhole((Number(price || Number.NaN) / Number(usualPrice)) * 100 + 1e-9);
  return percent < 100 ? (percent / 10).toFixed(1) : undefined;
}

type Flags = { [Flag in 'is_hot' | 'is_new' | 'is_best']?: number };

/** What the mall says of goods in a word. */
export const salesTags = ({ is_hot, is_new, is_best }: Flags) => [
  ...(is_hot === 1 ? ['热销'] : []),
  ...(is_new === 1 ? ['新品'] : []),
  ...(is_best === 1 ? ['精品'] : []),
];
