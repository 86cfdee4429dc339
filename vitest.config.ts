/*
 * Configures the Vitest runs, which therefore ignore vite.config.ts and its plugins.
 */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    setupFiles: 'src/texts/chinese.setup.ts',
    include: ['src/**/*.test.{ts,tsx}', '{dev,tools}/**/*.test.ts'],
  },
});
