import { minifySync, type Plugin } from 'vite';

/** Runs in the page for each `import()`. Most web views remember that a file didn't come, and need another address. */
const fetchFile = (addresses: Record<string, string>) => (file: string) =>
  import((addresses[file] ??= file)).catch(() => import((addresses[file] = `${file}?${Date.now()}`)));

/** Has files that didn't come asked for again. */
export function fetchedFiles(): Plugin {
  return {
    name: 'fetched-files',
    apply: (_, { command, mode }) => command === 'build' && mode !== 'journeys',
    configResolved({ plugins }) {
      // Vite's own way to fetch a file adds more to each `import()` than all of this, and keeps pages from having copies.
      const own = plugins.findIndex(({ name }) => name === 'native:import-analysis-build');
      (plugins as Plugin[]).splice(own, 1);
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.type !== 'chunk') continue;
          file.code = file.code.replace(/\bimport\(`/g, 'fetchFile(`');
          // Every file begins with that one.
          if (file.name === 'rolldown-runtime')
            file.code += minifySync('fetchFile.js', `globalThis.fetchFile = (${fetchFile})({})`).code;
        }
      },
    },
  };
}
