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
 * One main file, and one file for each page with copies of the code that it shares with other pages: many small files
 * would take longer to start. Shared code runs only once, whichever copy is loaded first.
 */
const codeSplitting = {
  groups: [{ name: 'module', tags: ['$initial' as const] }],
  inlineChunks: { maxSize: Number.POSITIVE_INFINITY, maxDuplicatedSize: Number.POSITIVE_INFINITY },
};

/**
 * The name of this build's folder, in place of a hash in each file name. The files contain each other's names, so any
 * change would rename them all anyway, and every start would load the hashes of all pages.
 */
const version = Date.now().toString(36);

/** Returns the name of a built file. The bundler would name the main file after the folder of the checkout. */
const fileName = ({ moduleIds }: { moduleIds: string[] }) =>
  `app/${version}/${moduleIds.some((id) => id.endsWith('/src/main.tsx')) ? 'module' : '[name]'}.js`;

// `--mode journeys` adds the development pages to an existing build. The native app never gets them.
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
