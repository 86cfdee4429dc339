import './host';

const notImplemented = 'not implemented';

export class NotImplementedError extends Error {
  constructor() {
    super(notImplemented);
  }
}

/** Only what JSON knows reaches the native side; ids that a number can't hold exactly go as text. */
const plain = (argument: unknown) =>
  JSON.parse(JSON.stringify(argument, (_, value) => (typeof value === 'bigint' ? String(value) : value)));

/** A named link to the native app: a method and one argument go out, a reply or an error comes back. */
export class MethodChannel {
  /** A call on an optional channel completes without a reply where the app has no handler. */
  constructor(
    private name: string,
    private settings: { optional?: boolean } = {},
  ) {}

  async invoke(method: string, argument: unknown = null): Promise<unknown> {
    try {
      if (!globalThis.zelvoHost) throw new NotImplementedError();
      return (await globalThis.zelvoHost.call(this.name, method, plain(argument))) ?? undefined;
    } catch (error) {
      if ((error as Error | undefined)?.message !== notImplemented) throw error;
      if (this.settings.optional) return undefined;
      throw new NotImplementedError();
    }
  }
}
