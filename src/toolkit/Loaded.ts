import { Asked } from './Asked';

/**
 * idle: nothing has been loaded yet, or the value has been cleared. While loading and after a failure, the previous
 * value is kept.
 */
type LoadedState = 'idle' | 'loading' | 'there' | 'failed';

/**
 * A value that is loaded from the server in a single request. For a list that is loaded page by page, use `PagedList`.
 */
export class Loaded<T> extends Asked<LoadedState> {
  value?: T;

  /** @param load Loads the value. Returns undefined or throws if loading fails. */
  constructor(private load: (silent: boolean) => Promise<T | undefined>) {
    super('idle');
  }

  /**
   * Loads the value again. Responses to earlier requests are ignored. The promise resolves when the latest request has
   * succeeded or failed.
   */
  reload({ silent = false, clear = false } = {}): Promise<void> {
    if (clear) this.value = undefined;
    this.question(
      () => this.load(silent),
      (value) => {
        if (value !== undefined) this.value = value;
        this.change(value === undefined ? 'failed' : 'there');
      },
    );
    return this.loadingEnd();
  }

  /** Does the same as `reload`, for callers that handle both `Loaded` and `PagedList`. */
  refresh(options?: { silent?: boolean }) {
    return this.reload(options);
  }

  /**
   * Returns the value. If it hasn't been loaded yet, or the last load failed, loads it first. Returns undefined if
   * loading fails.
   */
  async latest(): Promise<T | undefined> {
    if (this.state === 'loading') await this.loadingEnd();
    if (this.state !== 'there') await this.reload();
    return this.state === 'there' ? this.value : undefined;
  }

  /**
   * Loads this value whenever `rows` starts loading, if the value is still missing. Returns a function that stops
   * listening to `rows`.
   */
  comeWith(rows: Asked<string>) {
    return rows.listen(() => {
      if (rows.state === 'loading' && this.state !== 'loading' && this.value === undefined) this.reload();
    });
  }

  /** Drops the value and ignores the response to a pending request, for example after another user has signed in. */
  clear() {
    this.value = undefined;
    this.drop('idle');
  }
}
