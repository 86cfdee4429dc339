import { build, type Plugin, type Rolldown } from 'vite';

/** Runs `src/olderWebViews.ts` before the module. Web views that have all of its functions don't load this file. */
export function olderWebViews(): Plugin {
  let file = '';
  return {
    name: 'older-web-views',
    apply: 'build',
    generateBundle: {
      order: 'pre',
      async handler() {
        // Built separately, or else all web views would load the code that this file shares with the module.
        const { output } = (await build({
          configFile: false,
          logLevel: 'warn',
          build: {
            write: false,
            rolldownOptions: { input: 'src/olderWebViews.ts', output: { format: 'iife' } },
          },
        })) as Rolldown.RolldownOutput;
        const asset = this.emitFile({ type: 'asset', name: 'olderWebViews.js', source: output[0].code });
        file = this.getFileName(asset);
      },
    },
    transformIndexHtml(_, { path }) {
      if (path !== '/index.html') return;
      if (!file) throw new Error('The page is written before the file for older web views');
      // A deferred script that is added with `document.write` runs before the module. `Array.prototype.with` is the
      // newest of the functions, so a web view that has it has all of them.
      const script = `<script defer src=./${file}><\\/script>`;
      return [{ tag: 'script', children: `[].with||document.write('${script}')`, injectTo: 'head-prepend' }];
    },
  };
}
