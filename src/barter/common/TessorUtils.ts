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
};
