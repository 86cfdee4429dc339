import type { Plugin } from 'vite';
import { texts } from '../src/texts/zh_CN.ts';

const written = Object.fromEntries(
  Object.entries(texts).map(([name, text]) => [
    name,
    typeof text === 'string' ? JSON.stringify(text) : `(${text})`,
  ]),
);

/**
 * Writes the Chinese texts into the code that shows them: `S.cancel` becomes `(S.cancel ?? "取消")`. Most shoppers read
 * Chinese, and this way their starts don't load a catalogue of texts.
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
      // Code that passes `S` itself on would get no Chinese texts.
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
