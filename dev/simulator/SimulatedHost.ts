import { redact } from '@/core/redact';
import type { Host } from '@/host/host';
import { simulateNotices } from './simulateNotices';

export interface LogLine {
  time: string;
  call: string;
  argument: string;
  reply?: string;
}

/** The answers that the simulator lets you choose. */
export interface Answers {
  login: 'signs in' | 'is cancelled';
  address: 'first' | 'none';
  scan: string;
}

type FrameWindow = Window & typeof globalThis;

/** Calls after which the app closes the module. */
const endings = new Set(['SystemNavigator.pop', 'Close', 'Exit', 'PrivacyAgree']);

/** Simulates the native app. Uses only what docs/embedding.md describes. */
export class SimulatedHost {
  readonly log: LogLine[] = [];
  private credentials = new Map<string, string>();
  private view?: FrameWindow;
  /** Sends the notice that a voucher was used or a merchant was paid. */
  notify = () => {};

  constructor(
    private answers: Answers,
    private on: { log(): void; end(method: string): void; token(token: string): void },
  ) {}

  /**
   * Adds `zelvoHost` to the window of a new frame. The window is still empty, but the browser keeps it for the frame's
   * first page, so the object is there before the module's script runs.
   */
  enter(view: FrameWindow, launchText: string, token: string) {
    this.view = view;
    if (token) this.credentials.set('Token', token);
    else this.credentials.delete('Token');
    const host: Host = {
      launchText,
      call: (channel, method, argument) => this.call(channel, method, argument),
      credentials: {
        read: async (key) => this.credentials.get(key) ?? null,
        write: async (key, value) => this.keep(key, value),
        delete: async (key) => this.keep(key, ''),
      },
    };
    view.zelvoHost = host;
    this.notify = simulateNotices(view, (argument) => void this.add({ call: 'notice server', argument }));
  }

  tell(method: string, argument?: unknown) {
    const reply = this.view?.zelvoHost?.receive?.(method, this.asFrameValue(argument)) ?? 'nobody listens';
    this.add({ call: `→ ${method}`, argument: describe(argument), reply });
  }

  private keep(key: string, value: string) {
    if (value) this.credentials.set(key, value);
    else this.credentials.delete(key);
    if (key === 'Token') this.on.token(value);
  }

  private async call(channel: string, method: string, argument: unknown) {
    const line = this.add({ call: method, argument: describe(argument) });
    // Without this channel, the module uses the browser's own camera, location and downloads.
    if (channel === 'com.zelvo.qorbix/device') {
      line.reply = 'not implemented';
      throw new Error('not implemented');
    }
    const reply = this.replyTo(method);
    line.reply = describe(reply);
    this.on.log();
    if (endings.has(method)) this.on.end(method);
    return this.asFrameValue(reply);
  }

  private replyTo(method: string) {
    const { login, address, scan } = this.answers;
    if (method === 'UserLoginPage' && login === 'signs in')
      return { token: 'demo', user_info: { id: 8801, name: 'linxiaoman', nick_name: '小满' } };
    if (method === 'AddressListPage' && address === 'first') return { address_id: 51 };
    if (method === 'QrScanPage') return scan || null;
    if (method === 'WX' || method === 'WXCircle') return 'success';
    return null;
  }

  /** Copies a value into the frame's window, because the module doesn't recognise plain objects of other windows. */
  private asFrameValue<T>(value: T): T {
    return this.view!.structuredClone(value);
  }

  private add(line: Omit<LogLine, 'time'>) {
    const entry = { time: new Date().toLocaleTimeString('en-GB'), ...line };
    this.log.unshift(entry);
    this.on.log();
    return entry;
  }
}

const describe = (value: unknown) => (value === null || value === undefined ? '' : redact(value));
