import tailwind from '@tailwindcss/vite';
import { defineConfig } from 'vite';
import { sampleMall } from './dev/mall/plugin.ts';
import { chineseTexts } from './tools/chineseTexts.ts';
import { fetchedFiles } from './tools/fetchedFiles.ts';
import { firstPage } from './tools/firstPage.ts';
import { olderWebViews } from './tools/olderWebViews.ts';
import { quickSelectors } from './tools/quickSelectors.ts';

const port = Number(process.env.PORT) || 5173;

/**
 * Many small files take longer to start. So beside the module's own there is one for each page, with a copy of what it
 * shares with other pages; each part runs once, whichever copy comes first.
 */
const codeSplitting = {
  groups: [{ name: 'module', tags: ['$initial' as const] }],
  inlineChunks: { maxSize: Number.POSITIVE_INFINITY, maxDuplicatedSize: Number.POSITIVE_INFINITY },
};

/**
 * The files name each other, so any change would rename them all. A folder for each build does the same, without a
 * hash for every page in every start.
 */
const version = Date.now().toString(36);

/** The bundler would name the module's own file after the folder of the checkout. */
const fileName = ({ moduleIds }: { moduleIds: string[] }) =>
  `app/${version}/${moduleIds.some((id) => id.endsWith('/src/main.tsx')) ? 'module' : '[name]'}.js`;

// `--mode journeys` adds the development pages, which the native app never gets, to a module built as it ships.
export default defineConfig(({ mode }) => ({
  base: './',
  plugins: [
    tailwind(),
    sampleMall(),
    chineseTexts(),
    fetchedFiles(),
    firstPage(),
    olderWebViews(),
    quickSelectors(),
  ],
  resolve: { tsconfigPaths: true },
  cacheDir: `node_modules/.vite/${port}`,
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es' },
  build: {
    target: 'es2022',
    cssTarget: ['chrome90', 'ios15.4'],
    assetsDir: 'app',
    outDir: mode === 'journeys' ? '.cache/journeys' : 'dist',
    emptyOutDir: mode !== 'journeys',
    cssCodeSplit: mode === 'journeys',
    modulePreload: false,
    rolldownOptions:
      mode === 'journeys'
        ? { input: ['dev/index.html', 'dev/showcase.html'] }
        : {
            input: 'index.html',
            preserveEntrySignatures: false,
            optimization: { inlineConst: { mode: 'all', pass: 2 } },
            output: { codeSplitting, chunkFileNames: fileName },
          },
  },
  server: {
    port,
    strictPort: true,
    hmr: process.env.JOURNEYS ? false : undefined,
  },
  preview: { port, strictPort: true },
}));
