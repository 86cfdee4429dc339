import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: { tsconfigPaths: true, alias: { react: 'preact/compat', 'react-dom': 'preact/compat' } },
  test: { setupFiles: 'src/texts/chinese.setup.ts', include: ['src/**/*.test.{ts,tsx}', 'dev/**/*.test.ts'] },
});
