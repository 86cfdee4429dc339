import { type Page, test } from '@playwright/test';
import { MallControl } from '../dev/mall/MallControl';

export interface HostCall {
  channel: string;
  method: string;
  // biome-ignore lint/suspicious/noExplicitAny: each method has its own argument
  argument: any;
}

/** The launch object; what is left out comes from `launchDefaults`. */
export type Launch = { route: string; token?: string } & Record<string, unknown>;

const launchDefaults = {
  api_version: '1.14',
  device: { device_udid: 'journey' },
  locale: { languageCode: 'zh', countryCode: 'CN' },
  skin_mode: 'normal',
};

const notImplemented = new Error('not implemented');

/** Plays the native app for one page, with a mall of its own. */
export class TestHost {
  /** What the module has asked for, oldest first. */
  readonly calls: HostCall[] = [];
  /** Replies by method; an Error fails the call. Everything else is answered with nothing. */
  readonly answers = new Map<string, unknown>();
  readonly credentials = new Map<string, string>();
  /** So long (ms) the protected store takes for each answer; without that the app has none. */
  storeTime?: number = 0;
  readonly mall: MallControl;
  private listening?: Promise<unknown>;

  constructor(private page: Page) {
    this.mall = new MallControl(test.info().project.use.baseURL!, `journey-${crypto.randomUUID()}`);
  }

  /**
   * Starts the module anew, or a development page that reads the launch object too. The token lies in the
   * protected store as well, as the native app leaves it.
   */
  async open(launch: Launch, address = 'index.html') {
    if (launch.token) this.credentials.set('Token', launch.token);
    this.listening ??= this.page.exposeFunction('nativeApp', (task: string, ...values: unknown[]) =>
      task === 'call' ? this.reply(...(values as [string, string, unknown])) : this.keep(task, values),
    );
    await this.listening;
    await this.page.addInitScript(
      ([launchText, hasStore]) => {
        if (window !== top) return;
        const { nativeApp } = window as unknown as { nativeApp(...task: unknown[]): Promise<never> };
        window.zelvoHost = {
          launchText,
          call: (...call) => nativeApp('call', ...call),
          credentials: hasStore
            ? {
                read: (key) => nativeApp('read', key),
                write: (key, value) => nativeApp('write', key, value),
                delete: (key) => nativeApp('delete', key),
              }
            : undefined,
        };
      },
      [
        JSON.stringify({ ...launchDefaults, api: this.mall.api, tree_server: this.mall.tree, ...launch }),
        this.storeTime !== undefined,
      ] as const,
    );
    await this.page.goto(address);
  }

  /** Calls into the module, as the app does after a payment. */
  tell(method: string, argument?: unknown) {
    return this.page.evaluate(([method, argument]) => window.zelvoHost?.receive?.(method, argument), [
      method,
      argument,
    ] as const);
  }

  /** The calls of one method so far. */
  called(method: string) {
    return this.calls.filter((call) => call.method === method);
  }

  private reply(channel: string, method: string, argument: unknown) {
    this.calls.push({ channel, method, argument });
    const answer = this.answers.get(method);
    if (answer instanceof Error) throw answer;
    // Pictures and places come from the browser, unless a test says otherwise.
    if (answer === undefined && channel === 'com.zelvo.qorbix/device') throw notImplemented;
    return answer ?? null;
  }

  private async keep(task: string, [key, value]: unknown[]) {
    await new Promise((resolve) => setTimeout(resolve, this.storeTime));
    if (task === 'read') return this.credentials.get(key as string) ?? null;
    if (task === 'write') this.credentials.set(key as string, value as string);
    else this.credentials.delete(key as string);
  }
}

/** Opens the module as the native app does: `const host = await openModule(page, { route: 'cart', token: 'demo' })`. */
export async function openModule(page: Page, launch: Launch) {
  const host = new TestHost(page);
  await host.open(launch);
  return host;
}

/** Opens a page to which no route leads, by its name in dev/showcase/pages.tsx. */
export async function openPage(page: Page, name: string, launch: Launch = { route: '', token: 'demo' }) {
  const host = new TestHost(page);
  await host.open(launch, 'dev/showcase.html#pages');
  await page.getByText(name, { exact: true }).tap();
  return host;
}
