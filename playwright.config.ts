import { existsSync } from 'node:fs';
import { defineConfig } from '@playwright/test';

// The workers read this file again and must find the port that the first reading chose.
process.env.PORT ??= String(20000 + Math.floor(Math.random() * 20000));
const port = process.env.PORT;

// `npm test` names the browser that it found; without a name the runner's own is used.
const debian = '/usr/bin/chromium';
const chromium = process.env.CHROMIUM ?? (existsSync(debian) ? debian : undefined);

// JOURNEYS=dev serves the sources as they are, without a build: for working on one page. With a PORT of your own,
// `JOURNEYS=dev PORT=… npx vite` can be left running, and the journeys start at once.
const isDev = process.env.JOURNEYS === 'dev';
const serve = isDev
  ? 'npx vite'
  : 'npx vite build --outDir .cache/journeys --logLevel warn && npx vite build --mode journeys --logLevel warn && npx vite preview --mode journeys';

export default defineConfig({
  testDir: 'e2e',
  outputDir: `.cache/results-${port}`,
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // Each journey has a browser of several processes, and one mall serves them all.
  workers: '75%',
  // A machine that is busy for a moment is no fault of the module; what fails three times is one.
  retries: process.env.CI ? 2 : 0,
  // Generous, because only a failure takes so long, and a busy machine is no failure.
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
    // Journeys don't wait for movement; tests of movement switch it on.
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
