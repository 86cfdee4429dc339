// Tests the built module in WebKitGTK, the engine that is closest to the web view of an iPhone: opens every route in
// the day and night themes, starts with missing files, and orders from the cart.
//
//   npm run build && xvfb-run -a node tools/webkit.mjs
//
// On Debian, this needs the packages webkit2gtk-driver, libwebkit2gtk-4.1-0 and xvfb.
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { preview, runnerImport } from 'vite';

const folder = process.argv[2] ?? 'dist';
// A random port below those that the system assigns by itself.
const port = Number(process.env.PORT) || 20000 + Math.floor(Math.random() * 12000);
const origin = `http://localhost:${port}`;
const driver = `http://127.0.0.1:${port + 1}`;
const binary = ['x86_64', 'aarch64']
  .map((machine) => `/usr/lib/${machine}-linux-gnu/webkit2gtk-4.1/MiniBrowser`)
  .find(existsSync);

/** Runs in the page before the module. Stands in for the native app, and collects errors in `faults`. */
function playApp(launchText) {
  window.faults = [];
  // In WebKit, `stack` doesn't contain the message.
  const keep = (fault) => window.faults.push(`${fault} ${fault?.stack ?? ''}`);
  addEventListener('error', ({ message }) => message && keep(message));
  addEventListener('unhandledrejection', ({ reason }) => keep(reason));
  console.error = keep;
  window.zelvoHost = {
    launchText,
    call: async (channel) => {
      if (channel.endsWith('/device')) throw new Error('not implemented');
      return null;
    },
    credentials: { read: async () => 'demo', write: async () => {}, delete: async () => {} },
  };
}

/** A pattern for files that currently fail to load. */
let missing;

const app = {
  name: 'app',
  configurePreviewServer: ({ middlewares }) =>
    void middlewares.use((request, response, next) => {
      const { pathname, searchParams } = new URL(request.url, origin);
      if (missing?.test(pathname)) return response.destroy();
      if (pathname !== '/index.html') return next();
      const launchText = JSON.stringify(searchParams.get('launch')).replaceAll('<', '\\u003c');
      const html = readFileSync(`${folder}/index.html`, 'utf8');
      response.setHeader('content-type', 'text/html');
      response.end(html.replace('<head>', (head) => `${head}<script>(${playApp})(${launchText})</script>`));
    }),
};

async function send(method, path, body) {
  const response = await fetch(driver + path, { method, body: body && JSON.stringify(body) });
  const { value } = await response.json();
  if (value?.error) throw new Error(`${value.error}: ${value.message}`);
  return value;
}

const wait = (ms) => new Promise((resolve) => setTimeout(resolve, ms));

/** Timeout (ms) for anything that a page should show. It is long, so that a busy machine doesn't make tests fail. */
const patience = 20_000;

async function until(isSo) {
  for (const start = Date.now(); Date.now() - start < patience && !(await isSo()); ) await wait(100);
}

/** The browser window, and what a shopper can do in it. */
class Phone {
  constructor(session) {
    this.session = session;
  }

  ask(script) {
    return send('POST', `${this.session}/execute/sync`, { script, args: [] });
  }

  async open(route, { params = {}, skin_mode = 'normal' } = {}) {
    const api = `${origin}/mall/webkit/api?url=`;
    const launch = { route, params, skin_mode, api, token: 'demo', locale: { languageCode: 'zh' } };
    const url = `${origin}/index.html?launch=${encodeURIComponent(JSON.stringify(launch))}`;
    await send('POST', `${this.session}/url`, { url });
    await until(() => this.ask('return !document.querySelector("#first-frame")'));
  }

  /** Waits for an element that starts with this text, or a field with this placeholder, and returns it. */
  async find(text) {
    const value = `//*[@id="app"]//*[contains(@placeholder, "${text}") or not(*) and starts-with(., "${text}")]`;
    const found = await send('POST', `${this.session}/element`, { using: 'xpath', value });
    return `${this.session}/element/${Object.values(found)[0]}`;
  }

  async tap(text) {
    await this.find(text);
    // A new page ignores taps until the shopper can have seen it (`src/toolkit/taps.ts`).
    await wait(1500);
    await send('POST', `${await this.find(text)}/click`, {});
  }

  async type(field, text) {
    await send('POST', `${await this.find(field)}/value`, { text });
  }
}

// The browser caches files that it has loaded. So these two tasks run first, and open different pages.
async function startWithoutModule(phone) {
  missing = /\/app\//;
  setTimeout(() => (missing = undefined), 1000);
  await phone.open('cart');
  await phone.find('去结算');
}

async function startWithoutPage(phone) {
  missing = /ZelvoMyOrderListPage/;
  await phone.open('order_list');
  await phone.find('重试');
  missing = undefined;
  await phone.ask('faults.length = 0');
  await phone.tap('重试');
  await phone.find('待付款');
}

async function order(phone) {
  await phone.open('cart');
  await phone.tap('去结算');
  await phone.type('密码', '123456');
  await phone.tap('提交订单');
  await phone.find('待付款');
}

async function route(phone, name, { params, skin_mode }) {
  await phone.open(name, { params, skin_mode });
  await wait(500);
  await phone.ask(`
    if (!document.querySelector('[data-route]')) faults.push('The page does not come');
    if (document.documentElement.scrollWidth > innerWidth) faults.push('Wider than the screen');`);
}

globalThis.location = { origin };
const { routes } = (await runnerImport('./dev/simulator/routes.ts')).module;
const tasks = {
  'a start without the module': startWithoutModule,
  'a start without its page': startWithoutPage,
  'an order from the cart': order,
};
for (const skin_mode of ['normal', 'night'])
  for (const [name, { params }] of Object.entries(routes))
    tasks[`${name} (${skin_mode})`] = (phone) => route(phone, name, { params, skin_mode });

const server = await preview({
  build: { outDir: folder },
  preview: { port, strictPort: true },
  plugins: [app],
  logLevel: 'warn',
});
// The browser's sandbox doesn't work in a container. It isn't needed, because the browser opens only this server.
const env = { ...process.env, WEBKIT_DISABLE_SANDBOX_THIS_IS_DANGEROUS: '1', LIBGL_ALWAYS_SOFTWARE: '1' };
const webDriver = spawn('WebKitWebDriver', [`--port=${port + 1}`], { env, stdio: 'ignore' });
let failed = 0;
try {
  await until(() => send('GET', '/status').catch(() => false));
  // Full screen, because the toolbar would keep the window wider than a phone.
  const options = { binary, args: ['--automation', '--full-screen'] };
  const { sessionId, capabilities } = await send('POST', '/session', {
    capabilities: { alwaysMatch: { 'webkitgtk:browserOptions': options, timeouts: { implicit: patience } } },
  });
  const session = `/session/${sessionId}`;
  try {
    await send('POST', `${session}/window/rect`, { width: 390, height: 844 });
    const phone = new Phone(session);
    for (const [name, task] of Object.entries(tasks)) {
      const fault = await task(phone).catch((error) => error.message);
      const faults = [fault, ...(await phone.ask('return faults'))].filter(Boolean);
      if (!faults.length) continue;
      console.error(`${name}:\n  ${faults.join('\n  ')}`);
      failed++;
    }
    const { browserName, browserVersion } = capabilities;
    console.log(`${browserName} ${browserVersion}: ${Object.keys(tasks).length} tasks, ${failed} failed`);
  } finally {
    await send('DELETE', session);
  }
} finally {
  webDriver.kill();
  await server.close();
}
process.exit(failed ? 1 : 0);
