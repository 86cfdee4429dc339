// Measures how much script each start loads, and how long cold starts take compared with simpler pages. The processor
// is slowed down to the speed of a mid-range phone. Each round opens every page once, so that a busy machine slows all
// of them equally.
//
// `npm run bench sizes` measures only the script. Add a folder to measure the module that is built in that folder.
import { spawn } from 'node:child_process';
import { copyFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { scriptsOf } from './bench/scripts.mjs';
import { findChromium, installPackages, run } from './setup.mjs';

const bar = '[aria-label="返回"]';
/**
 * For pages with many pictures. Their limit is higher, because the module also shows the pictures in the prerendered
 * page, and retries those that fail to load.
 */
const manyPictures = { hasTwin: true, bound: 1.7 };
/**
 * The measured routes, each with a selector for the element that the shopper waits for:
 * - `content` is an element with data, on a page that loads data immediately. Such a page is compared with the same
 *   page written by hand in Preact (`hasTwin`), or else with the handwritten history page.
 * - `frame` is the bar of a page that waits before it loads data. Such a page is compared with a bare static page.
 */
const starts = [
  { route: 'no such page', content: 'img' },
  // The text of this page is in another file.
  { route: 'privacy', content: '.contain-content > div >>> p', bound: 1.5 },
  { route: 'history', content: '[data-goods]', hasTwin: true },
  { route: 'cart', frame: bar },
  { route: 'submit_order', frame: bar },
  { route: 'order_list', frame: bar },
  { route: 'order_detail', frame: bar },
  { route: 'main', content: '[aria-label="活动1"]', ...manyPictures },
  { route: 'user_center', content: '[aria-label="头像"]' },
  { route: 'menyou', content: '[data-coupon]', ...manyPictures },
  { route: 'VipCenterPage', content: '[data-vip-goods]', ...manyPictures },
];
const bounds = { content: 1.35, frame: 1.45 };
const scriptLimit = 45_000;

const rounds = Math.max(12, Number(process.env.ROUNDS) || 0);
const slowdown = 6;
const port = Number(process.env.PORT) || 4174;
const address = `http://localhost:${port}/`;
const [task, built] = process.argv.slice(2);
const folder = built ?? '.cache/bench';

installPackages();
if (!built && !run('npx', ['vite', 'build', '--outDir', folder, '--logLevel', 'warn'])) process.exit(1);

const scripts = await scriptsOf(folder);
const kB = (size) => `${(size / 1000).toFixed(1)} kB`;
console.log('Script of each start:');
for (const { route, size } of scripts.starts)
  console.log(`${size < scriptLimit ? ' ' : '!'} ${kB(size)}  ${route}`);
const tooLarge = scripts.starts.filter(({ size }) => size >= scriptLimit).map(({ route }) => route);
if (tooLarge.length) console.error(`\n${kB(scriptLimit)} or more: ${tooLarge.join(', ')}`);
if (task === 'sizes') process.exit(tooLarge.length ? 1 : 0);

copyFileSync('tools/bench/bare.html', `${folder}/bare.html`);
const { build } = await import('vite');
await build({
  configFile: false,
  root: 'tools/bench/handmade',
  base: './',
  logLevel: 'warn',
  build: { outDir: resolve(folder, 'handmade'), modulePreload: { polyfill: false }, emptyOutDir: true },
});
const server = spawn('npx', ['vite', 'preview', '--outDir', folder, '--logLevel', 'warn'], {
  env: { ...process.env, PORT: String(port) },
  detached: true,
  stdio: 'inherit',
});
const stopServer = () => process.kill(-server.pid);

const executablePath = findChromium();
const { chromium } = await import('@playwright/test');

/**
 * Runs in the page before anything else. Adds a dot to the page as soon as the awaited element is there: both appear in
 * the same frame, and the browser reports when it has painted the dot.
 */
function watch({ selector, launch }) {
  if (launch) {
    globalThis.zelvoHost = {
      launchText: launch,
      call: async () => null,
      credentials: { read: async () => 'demo', write: async () => {}, delete: async () => {} },
    };
  }
  // What follows ">>>" is in the shadow tree of an `HtmlView`.
  const [outer, inner] = selector.split(' >>> ');
  const changes = new MutationObserver(() => {
    const host = document.querySelector(outer);
    const tree = inner && host?.shadowRoot;
    if (tree) changes.observe(tree, { childList: true });
    if (!(inner ? tree?.querySelector(inner) : host)) return;
    changes.disconnect();
    const dot = document.createElement('i');
    dot.textContent = '.';
    dot.style.cssText = 'position: fixed; top: 0; left: 0; z-index: 1';
    dot.setAttribute('elementtiming', 'seen');
    document.body.append(dot);
  });
  changes.observe(document, { childList: true, subtree: true });
  new PerformanceObserver((list) => {
    const files = performance.getEntriesByType('resource').map((entry) => entry.name);
    const loaded = files.filter((name) => name.endsWith('.js'));
    globalThis.report(JSON.stringify({ time: list.getEntries()[0].renderTime, loaded }));
  }).observe({ type: 'element', buffered: true });
}

async function open(browser, { path, selector, launch }) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'zh-CN' });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  // The page reports the result itself, because polling would slow it down.
  await session.send('Runtime.enable');
  await session.send('Runtime.addBinding', { name: 'report' });
  const report = new Promise((resolve, reject) => {
    session.once('Runtime.bindingCalled', ({ payload }) => resolve(JSON.parse(payload)));
    setTimeout(() => reject(new Error(`Nothing to see of ${selector}`)), 20_000).unref();
  });
  await page.addInitScript(watch, { selector, launch });
  await page.goto(address + path, { waitUntil: 'commit' });
  const seen = await report;
  await context.close();
  return seen;
}

const launchObject = (route) =>
  JSON.stringify({
    route,
    token: 'demo',
    api: `${address}mall/bench/api?url=`,
    api_version: '1.14',
    locale: { languageCode: 'zh', countryCode: 'CN' },
  });

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

async function measure() {
  const browser = await chromium.launch({ executablePath });
  const bare = { path: 'bare.html', selector: 'li' };
  const results = starts.map((start) => ({
    ...start,
    path: '',
    selector: start.content ?? start.frame,
    launch: launchObject(start.route),
  }));
  const handmade = results.filter(({ hasTwin }) => hasTwin).map((page) => ({ ...page, path: 'handmade/' }));
  // The first round warms up the server and the browser, and doesn't count.
  for (let round = 0; round <= rounds; round++) {
    for (const page of [bare, ...handmade, ...results]) {
      const { time, loaded } = await open(browser, page);
      if (round) page.times.push(time);
      else
        Object.assign(page, {
          times: [],
          size: scripts.sizeOf(loaded.map((name) => name.replace(address, ''))),
        });
    }
  }
  await browser.close();
  return { bare: median(bare.times), handmade, results };
}

let failed = tooLarge.length > 0;
try {
  await new Promise((resolve) => setTimeout(resolve, 1000));
  const { bare, handmade, results } = await measure();
  const byHand = Object.fromEntries(handmade.map(({ route, times }) => [route, median(times)]));
  console.log(`\nMedian of ${rounds}, processor slowed ${slowdown} times. Bare page: ${bare.toFixed(0)} ms`);
  for (const { route, content, bound = content ? bounds.content : bounds.frame, times, size } of results) {
    const time = median(times);
    const beside = content ? (byHand[route] ?? byHand.history) : bare;
    const ratio = time / beside;
    const { size: expected } = scripts.starts.find((start) => start.route === route);
    const good = ratio <= bound && size === expected;
    failed ||= !good;
    console.log(
      `${good ? ' ' : '!'} ${route.padEnd(14)} ${content ? 'content' : 'frame  '} ${time.toFixed(0).padStart(5)} ms` +
        `  × ${ratio.toFixed(2)} of ${beside.toFixed(0)} ms (at most ${bound})  ${kB(size)} of script${size === expected ? '' : `, not ${kB(expected)}`}`,
    );
  }
} finally {
  stopServer();
}
process.exit(failed ? 1 : 0);
