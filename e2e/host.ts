import { type Page, test } from '@playwright/test';
import { MallControl } from '../dev/mall/MallControl';

export interface HostCall {
  channel: string;
  method: string;
  // biome-ignore lint/suspicious/noExplicitAny: each method has its own argument
  argument: any;
}

/** The launch object. `launchDefaults` provides what is left out. */
export type Launch = { route: string; token?: string } & Record<string, unknown>;

const launchDefaults = {
  api_version: '1.14',
  device: { device_udid: 'journey' },
  locale: { languageCode: 'zh', countryCode: 'CN' },
  skin_mode: 'normal',
};

const notImplemented = new Error('not implemented');

/** Plays the native app for one browser page, with its own session of the sample mall. */
export class TestHost {
  /** The calls that the module has made to the app, oldest first. */
  readonly calls: HostCall[] = [];
  /** The app's answers by method. An `Error` makes the call fail. Other methods return null. */
  readonly answers = new Map<string, unknown>();
  readonly credentials = new Map<string, string>();
  /** Time (ms) that the credential store takes for each answer. If undefined, the app has no credential store. */
  storeTime?: number = 0;
  readonly mall: MallControl;
  private listening?: Promise<unknown>;

  constructor(private page: Page) {
    this.mall = new MallControl(test.info().project.use.baseURL!, `journey-${crypto.randomUUID()}`);
  }

  /**
   * Opens the module, or a development page that reads the launch object, too. Like the native app, it also puts the
   * token into the credential store.
   */
  async open(launch: Launch, address = 'index.html') {
    if (launch.token) this.credentials.set('Token', launch.token);
    this.listening ??= this.page.exposeFunction('nativeApp', (task: string, ...values: unknown[]) =>
      task === 'call' ? this.reply(...(values as [string, string, unknown])) : this.useStore(task, values),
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

  /** Calls a method of the module, as the app does after a payment. */
  tell(method: string, argument?: unknown) {
    return this.page.evaluate(([method, argument]) => window.zelvoHost?.receive?.(method, argument), [
      method,
      argument,
    ] as const);
  }

  called(method: string) {
    return this.calls.filter((call) => call.method === method);
  }

  private reply(channel: string, method: string, argument: unknown) {
    this.calls.push({ channel, method, argument });
    const answer = this.answers.get(method);
    if (answer instanceof Error) throw answer;
    // Unless a test sets an answer, the module uses the browser for pictures and the location.
    if (answer === undefined && channel === 'com.zelvo.qorbix/device') throw notImplemented;
    return answer ?? null;
  }

  private async useStore(task: string, [key, value]: unknown[]) {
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

/** Opens a page that has no route, by its name in `dev/showcase/pages.tsx`. */
export async function openPage(page: Page, name: string, launch: Launch = { route: '', token: 'demo' }) {
  const host = new TestHost(page);
  await host.open(launch, 'dev/showcase.html#pages');
  await page.getByText(name, { exact: true }).tap();
  return host;
}
