import type { Plugin } from 'vite';

const name = String.raw`\.(?:\\.|[\w-])+`;
const quicker: [slow: RegExp, quick: string][] = [
  [new RegExp(`:is\\((${name})>\\*\\)`, 'g'), '$1>*'],
  [new RegExp(`:where\\((${name})>:not\\(:last-child\\)\\)`, 'g'), ':where($1)>:where(:not(:last-child))'],
];

/**
 * Rewrites slow selectors. Tailwind writes `*:flex-1` and `divide-y` as `:is(.a > *)` and
 * `:where(.a > :not(:last-child))`, and browsers test these on every element. If the class is outside the brackets,
 * browsers only test the children of elements with this class. Calculating the styles then takes a third less time.
 */
export const quickSelectors = (): Plugin => ({
  name: 'quick-selectors',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const assets = Object.values(bundle).filter((file) => file.type === 'asset');
      const styles = assets.filter(({ fileName }) => fileName.endsWith('.css'));
      for (const [slow, quick] of quicker) {
        if (!styles.some(({ source }) => String(source).match(slow)))
          throw new Error(`Tailwind writes no ${slow} any more`);
        for (const file of styles) file.source = String(file.source).replace(slow, quick);
      }
    },
  },
});
