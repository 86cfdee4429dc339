/** How the next requests to an endpoint are answered. */
export interface Plan {
  endpoint: string;
  /** The number of requests that are answered like this. One by default. */
  times?: number;
  /** Delay (ms) before the answer. */
  delay?: number;
  /**
   * dropped: the connection breaks before the mall has done anything. lost: it breaks after the mall has done what was
   * requested. silent: no answer ever comes.
   */
  fail?: 'status' | 'unreadable' | 'refused' | 'dropped' | 'lost' | 'silent';
  /** The whole answer: a string is sent as it is, anything else as JSON. */
  answer?: unknown;
}

export interface ReceivedCall {
  endpoint: string;
  url: string;
  headers: Record<string, string>;
  /** The unparsed body, or "" for a form with files. */
  text: string;
  // biome-ignore lint/suspicious/noExplicitAny: each endpoint has its own parameters
  body: any;
}

/** Controls one session of the sample mall, and returns the requests that it has received. */
export class MallControl {
  readonly address: string;

  constructor(origin: string, session: string) {
    this.address = `${origin.replace(/\/$/, '')}/mall/${session}`;
  }

  /** The base address for the launch object's "api". */
  get api() {
    return `${this.address}/api?url=`;
  }

  /** The launch object's "tree_server". It needs another origin, so it uses a subdomain of localhost. */
  get tree() {
    return `${this.address.replace('//localhost', '//tree.localhost')}/tree`;
  }

  plan(endpoint: string, plan: Omit<Plan, 'endpoint'>) {
    return this.act('plan', { endpoint, ...plan });
  }

  async calls(endpoint?: string): Promise<ReceivedCall[]> {
    const calls = (await this.act('calls')) as ReceivedCall[];
    return endpoint ? calls.filter((call) => call.endpoint === endpoint) : calls;
  }

  /** Forgets the requests received so far. */
  forget() {
    return this.act('forget');
  }

  /** Runs an action that one of the mall's files has registered with `action`. */
  async act(command: string, body: object = {}): Promise<unknown> {
    const response = await fetch(`${this.address}/control`, {
      method: 'POST',
      body: JSON.stringify({ command, ...body }),
    });
    if (!response.ok) throw new Error(await response.text());
    return response.json();
  }
}
