import type { texts } from './zh_CN';

export type Texts = typeof texts;
export type Value = string | number;

/** The texts of the language in use: `S.cancel`, `S.submit_order_goodscount(3)`. */
export let S: Texts;

export const AppLocaleConfig = {
  /** Fetches the one language that is asked for. The first page is built after that. */
  async load(languageCode = navigator.language) {
    const catalogue = languageCode.startsWith('zh') ? import('./zh_CN') : import('./en');
    S = (await catalogue).texts;
  },

  /** The same as `S`. */
  get SS() {
    return S;
  },
};
