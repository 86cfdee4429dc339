/**
 * An amount in value units, the currency of the barter edition. It is split into two parts, so that the decimals can be
 * shown in a smaller font.
 */
export interface Tessor {
  integerPart: string;
  decimalPart: string;
}

export const TessorUtils = {
  /** Splits an amount at the decimal point, without rounding. A whole number gets "00" as decimals. */
  calcTessor(amount: string): Tessor {
    const [integerPart = '', decimalPart = '00'] = amount.split('.');
    return { integerPart, decimalPart };
  },

  /** Returns the price of several items without rounding errors: 3 × 1.10 is 3.3. An invalid price counts as 0. */
  times(price: string, count: number) {
    const unit = 10 ** (price.split('.')[1]?.length ?? 0);
    return (Math.round((Number(price) || 0) * unit) * count) / unit;
  },
};
