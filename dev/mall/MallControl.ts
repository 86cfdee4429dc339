/** What happens to the next calls of an endpoint. */
export interface Plan {
  endpoint: string;
  /** How many calls; one by default. */
  times?: number;
  /** Milliseconds before the answer. */
  delay?: number;
  /**
   * dropped: the connection breaks before the mall has done anything. lost: the mall does what it was asked, then
   * the connection breaks. silent: no answer ever.
   */
  fail?: 'status' | 'unreadable' | 'refused' | 'dropped' | 'lost' | 'silent';
  /** The whole envelope; a text is sent as it is. */
  answer?: unknown;
}

export interface ReceivedCall {
  endpoint: string;
  url: string;
  headers: Record<string, string>;
  /** The body as it came, and what it reads as. */
  text: string;
  // biome-ignore lint/suspicious/noExplicitAny: each endpoint has its own parameters
  body: any;
}

/** Directs one session of the sample mall and tells what it received. */
export class MallControl {
  readonly address: string;

  constructor(origin: string, session: string) {
    this.address = `${origin.replace(/\/$/, '')}/mall/${session}`;
  }

  /** The base address for the launch object's "api". */
  get api() {
    return `${this.address}/api?url=`;
  }

  /** The launch object's "tree_server": another origin, as it must be. Browsers find every name under localhost. */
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

  /** Forgets the calls received so far. */
  forget() {
    return this.act('forget');
  }

  /** Lets something happen in the mall, by a name that an area registered with `action`. */
  async act(command: string, body: object = {}): Promise<unknown> {
    const response = await fetch(`${this.address}/control`, {
      method: 'POST',
      body: JSON.stringify({ command, ...body }),
    });
    if (!response.ok) throw new Error(await response.text());
    return response.json();
  }
}
