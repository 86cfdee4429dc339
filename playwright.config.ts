import { existsSync } from 'node:fs';
import { defineConfig } from '@playwright/test';

// Each worker reads this file again, and has to find the port that was chosen the first time.
process.env.PORT ??= String(20000 + Math.floor(Math.random() * 20000));
const port = process.env.PORT;

// `npm test` passes the browser that it has found. Otherwise Debian's Chromium or the test runner's own is used.
const debian = '/usr/bin/chromium';
const chromium = process.env.CHROMIUM ?? (existsSync(debian) ? debian : undefined);

// JOURNEYS=dev serves the sources without a build, for work on a single page. To start journeys immediately, leave
// `JOURNEYS=dev PORT=… npx vite` running on a port of your own.
const isDev = process.env.JOURNEYS === 'dev';
const serve = isDev
  ? 'npx vite'
  : 'npx vite build --outDir .cache/journeys --logLevel warn && npx vite build --mode journeys --logLevel warn && npx vite preview --mode journeys';

export default defineConfig({
  testDir: 'e2e',
  outputDir: `.cache/results-${port}`,
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // Each journey starts a browser with several processes, and all journeys share one server.
  workers: '75%',
  // On CI a journey gets three attempts, because a busy machine can make one fail.
  retries: process.env.CI ? 2 : 0,
  // Generous, because only a failing journey takes that long, and a busy machine should not make one fail.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    baseURL: `http://localhost:${port}/`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    // Journeys don't wait for animations. Tests of animations switch them on.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: chromium },
  },
  webServer: {
    command: serve,
    url: `http://localhost:${port}/dev/showcase.html`,
    env: { PORT: port, JOURNEYS: process.env.JOURNEYS ?? 'build' },
    timeout: 300_000,
    reuseExistingServer: isDev,
  },
});
