import './host';

const notImplemented = 'not implemented';

export class NotImplementedError extends Error {
  constructor() {
    super(notImplemented);
  }
}

/** Converts an argument to JSON values for the app. Ids that are too large for a JavaScript number become strings. */
const plain = (argument: unknown) =>
  JSON.parse(JSON.stringify(argument, (_, value) => (typeof value === 'bigint' ? String(value) : value)));

/** A named channel for calls to the app. Each call has a method name and one argument, and returns the app's reply. */
export class MethodChannel {
  /** @param settings.optional If true, a call that the app has no handler for returns undefined instead of throwing. */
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
