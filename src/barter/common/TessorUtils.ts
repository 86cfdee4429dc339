/** An amount of value units in two parts, for views that write them in different sizes. */
export interface Tessor {
  integerPart: string;
  decimalPart: string;
}

export const TessorUtils = {
  /** Takes the amount as it is written: nothing is rounded or filled up. */
  calcTessor(amount: string): Tessor {
    const [integerPart = '', decimalPart = '00'] = amount.split('.');
    return { integerPart, decimalPart };
  },

  /** What several pieces cost, counted in decimals: 3 × 1.10 is 3.3. What is no amount counts as nothing. */
  times(price: string, count: number) {
    const unit = 10 ** (price.split('.')[1]?.length ?? 0);
    return (Math.round((Number(price) || 0) * unit) * count) / unit;
  },
};
