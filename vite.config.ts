import tailwind from '@tailwindcss/vite';
import { defineConfig } from 'vite';
import { sampleMall } from './dev/mall/plugin.ts';
import { firstPage } from './tools/firstPage.ts';

const port = Number(process.env.PORT) || 5173;

// `--mode journeys` also builds the development pages, which the native app never gets.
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
    emptyOutDir: true,
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: mode === 'journeys' ? ['index.html', 'dev/index.html', 'dev/showcase.html'] : ['index.html'],
    },
  },
  server: {
    port,
    strictPort: true,
    hmr: process.env.JOURNEYS ? false : undefined,
    watch: process.env.JOURNEYS ? null : undefined,
  },
  preview: { port, strictPort: true },
}));
