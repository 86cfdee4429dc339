import type { Plugin } from 'vite';

/**
 * Before an `import()` Vite looks for styles that come with that code, and the code for it would be part of every start.
 * Here all styles come with the module, except those that a view brings along as text (`?inline`).
 */
export function plainImports(): Plugin {
  return {
    name: 'plain-imports',
    apply: (_, { command, mode }) => command === 'build' && mode !== 'journeys',
    enforce: 'pre',
    load: {
      filter: { id: /vite\/preload-helper/ },
      handler: () => `
        export const __vitePreload = (load) => load();
        export const __vitePreloadThunk = (load) => load().then((get) => get());
      `,
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const styles = Object.keys(bundle).filter((name) => name.endsWith('.css'));
        if (styles.length > 1) this.error(`Nothing would load one of ${styles}: import it with "?inline"`);
      },
    },
  };
}
