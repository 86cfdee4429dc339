import { texts as chinese } from './zh_CN';

export type Texts = typeof chinese;
export type Value = string | number;

/** The texts of the language in use: `S.cancel`, `S.submit_order_goodscount(3)`. */
export let S = chinese;

export const AppLocaleConfig = {
  /** Loads the texts of a language. The Chinese ones are already there, in the pages' own files. */
  async load(languageCode = navigator.language) {
    S = languageCode.startsWith('zh') ? chinese : (await import('./en')).texts;
  },

  /** The same texts as `S`. */
  get SS() {
    return S;
  },
};
