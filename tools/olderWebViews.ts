import { build, type Plugin, type Rolldown } from 'vite';

/** Has `src/olderWebViews.ts` run before the module, in web views that lack what it holds. Others don't fetch it. */
export function olderWebViews(): Plugin {
  let file = '';
  return {
    name: 'older-web-views',
    apply: 'build',
    generateBundle: {
      order: 'pre',
      async handler() {
        // A build of its own: the module would carry what the two share.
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
      // Scripts that are written so run in their order, when the page has been read. `with` is the youngest function.
      const script = `<script defer src=./${file}><\\/script>`;
      return [{ tag: 'script', children: `[].with||document.write('${script}')`, injectTo: 'head-prepend' }];
    },
  };
}
