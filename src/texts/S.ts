import { texts as chinese } from './zh_CN';

export type Texts = typeof chinese;
export type Value = string | number;

/** The texts in the current language, for example `S.cancel` or `S.submit_order_goodscount(3)`. */
export let S = chinese;

export const AppLocaleConfig = {
  /**
   * Loads the texts for a language. Only English has to be loaded, because the Chinese texts are part of each page's
   * file.
   */
  async load(languageCode = navigator.language) {
    S = languageCode.startsWith('zh') ? chinese : (await import('./en')).texts;
  },

  get SS() {
    return S;
  },
};
