import { minifySync, type Plugin } from 'vite';

/** Runs in the page for each `import()`. Retries use another address, because most web views remember failures. */
const fetchFile = (addresses: Record<string, string>) => (file: string) =>
  import((addresses[file] ??= file)).catch(() => import((addresses[file] = `${file}?${Date.now()}`)));

/** Makes each `import()` retry if its file fails to load. */
export function fetchedFiles(): Plugin {
  return {
    name: 'fetched-files',
    apply: (_, { command, mode }) => command === 'build' && mode !== 'journeys',
    configResolved({ plugins }) {
      // Removes Vite's own wrapper, because it adds more code to each `import()` than this plugin, and prevents copies
      // of shared code.
      const own = plugins.findIndex(({ name }) => name === 'native:import-analysis-build');
      if (own < 0) throw new Error('Vite’s plugin for import() has another name');
      (plugins as Plugin[]).splice(own, 1);
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const files = Object.values(bundle).filter((file) => file.type === 'chunk');
        for (const file of files) file.code = file.code.replace(/\bimport\(`/g, 'fetchFile(`');
        // All other files import the runtime file first, so this file defines `fetchFile`.
        const first = files.find(({ name }) => name === 'rolldown-runtime');
        if (!first || !files.some(({ code }) => code.includes('fetchFile(')))
          throw new Error('No import() could be replaced');
        first.code += minifySync('fetchFile.js', `globalThis.fetchFile = (${fetchFile})({})`).code;
      },
    },
  };
}
