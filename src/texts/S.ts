import { texts as chinese } from './zh_CN';

export type Texts = typeof chinese;
export type Value = string | number;

/** The texts of the language in use: `S.cancel`, `S.submit_order_goodscount(3)`. */
export let S = chinese;

export const AppLocaleConfig = {
  /** The first page is built after that. The Chinese texts come with the pages: most shoppers read them. */
  async load(languageCode = navigator.language) {
    S = languageCode.startsWith('zh') ? chinese : (await import('./en')).texts;
  },

  /** The same as `S`. */
  get SS() {
    return S;
  },
};
