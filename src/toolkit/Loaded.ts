import { Asked } from './Asked';

/** idle: not loaded yet, or cleared. While loading and after a failure, the previous value stays. */
type LoadedState = 'idle' | 'loading' | 'there' | 'failed';

/** A value that is loaded from the server as a whole. `PagedList` does the same for lists with pages. */
export class Loaded<T> extends Asked<LoadedState> {
  value?: T;

  /** @param load Returns undefined or throws if it fails. */
  constructor(private load: (silent: boolean) => Promise<T | undefined>) {
    super('idle');
  }

  /** Loads the value again and ignores pending answers. Settles when the latest load has ended. */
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

  /** Returns the value for a tap that needs it. If there is none yet, or the last load failed, loads it first. */
  async latest(): Promise<T | undefined> {
    if (this.state === 'loading') await this.loadingEnd();
    if (this.state !== 'there') await this.reload();
    return this.state === 'there' ? this.value : undefined;
  }

  /** Loads this value whenever `rows` load, until it has one. Call the returned function when the view ends. */
  comeWith(rows: Asked<string>) {
    return rows.listen(() => {
      if (rows.state === 'loading' && this.state !== 'loading' && this.value === undefined) this.reload();
    });
  }

  /** Drops the value and ignores pending answers, for example after another user has signed in. */
  clear() {
    this.value = undefined;
    this.drop('idle');
  }
}
