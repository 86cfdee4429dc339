import tailwind from '@tailwindcss/vite';
import { defineConfig } from 'vite';
import { sampleMall } from './dev/mall/plugin.ts';
import { firstPage } from './tools/firstPage.ts';

const port = Number(process.env.PORT) || 5173;

/**
 * Few files: one that starts the module, one with what several pages share, one for each page. When the benchmark
 * finds too much script before a page, fewer pages share too much: raise the count.
 */
const groups = [
  { name: 'start', tags: ['$initial' as const], priority: 1 },
  { name: 'shared', minShareCount: 3 },
];

// `--mode journeys` adds the development pages, which the native app never gets, to a module built as it ships.
export default defineConfig(({ mode }) => ({
  base: './',
  plugins: [tailwind(), sampleMall(), firstPage()],
  resolve: { tsconfigPaths: true },
  cacheDir: `node_modules/.vite/${port}`,
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es' },
  build: {
    target: 'es2022',
    assetsDir: 'app',
    outDir: mode === 'journeys' ? '.cache/journeys' : 'dist',
    emptyOutDir: mode !== 'journeys',
    modulePreload: { polyfill: false },
    rolldownOptions:
      mode === 'journeys'
        ? { input: ['dev/index.html', 'dev/showcase.html'] }
        : { input: 'index.html', output: { codeSplitting: { groups } } },
  },
  server: {
    port,
    strictPort: true,
    hmr: process.env.JOURNEYS ? false : undefined,
    watch: process.env.JOURNEYS ? null : undefined,
  },
  preview: { port, strictPort: true },
}));
