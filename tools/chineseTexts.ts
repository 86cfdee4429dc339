import type { Plugin } from 'vite';
import { texts } from '../src/texts/zh_CN.ts';

const written = Object.fromEntries(
  Object.entries(texts).map(([name, text]) => [
    name,
    typeof text === 'string' ? JSON.stringify(text) : `(${text})`,
  ]),
);

/**
 * Most shoppers read Chinese, and a page shows few texts of the catalogue. So the built module has no Chinese
 * catalogue: `S.cancel` becomes `(S.cancel ?? "取消")`.
 */
export function chineseTexts(): Plugin {
  let isAnyFound = false;
  return {
    name: 'chinese-texts',
    apply: 'build',
    transform(code, id) {
      if (id.endsWith('/src/texts/zh_CN.ts')) return 'export const texts = {}';
      if (!/ from .*\/texts\/S\b/.test(code)) return undefined;
      const used = /\b(?:AppLocaleConfig\.S)?S\.(\w+)/g;
      // Who is handed all texts gets none.
      if (/\bSS?\b/.test(code.replace(/^import .*/gm, '').replace(used, '')))
        throw new Error(`${id}: a text goes by its name, as in S.cancel`);
      return code.replace(used, (text, name) => {
        isAnyFound = true;
        return `(${text} ?? ${written[name]})`;
      });
    },
    buildEnd(error) {
      if (!error && !isAnyFound) throw new Error('No use of a text was found: the module would show none');
    },
  };
}
