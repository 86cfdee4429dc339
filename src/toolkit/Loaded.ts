import { Asked } from './Asked';

/** idle: nothing asked yet. A value that came before stays while the next is on its way, and after a failure. */
type LoadedState = 'idle' | 'loading' | 'there' | 'failed';

/** One thing that the server is asked for, as `PagedList` is for rows. */
export class Loaded<T> extends Asked<LoadedState> {
  value?: T;

  /** @param load Nothing, or an error: the load has failed. */
  constructor(private load: (silent: boolean) => Promise<T | undefined>) {
    super('idle');
  }

  /** Asks anew; an answer still on the way is dropped. What this returns settles with the latest one. */
  reload({ silent = false, clear = false } = {}): Promise<void> {
    if (clear) this.value = undefined;
    this.question(
      () => this.load(silent),
      (value) => {
        if (value !== undefined) this.value = value;
        this.change(value === undefined ? 'failed' : 'there');
      },
    );
    return this.arrival();
  }

  /** The same, said by those who follow records and lists alike. */
  refresh(options?: { silent?: boolean }) {
    return this.reload(options);
  }

  /** The value, for a tap that needs it: waits while the latest is on its way, and asks again after a failure. */
  async latest(): Promise<T | undefined> {
    if (this.state === 'loading') await this.arrival();
    if (this.state !== 'there') await this.reload();
    return this.state === 'there' ? this.value : undefined;
  }

  /** Is asked for along with these rows, each time until it is there. Release it when the view ends. */
  comeWith(rows: Asked<string>) {
    return rows.listen(() => {
      if (rows.state === 'loading' && this.state !== 'loading' && this.value === undefined) this.reload();
    });
  }

  /** Forgets what came, and drops what is on its way: it was meant for somebody else. */
  clear() {
    this.value = undefined;
    this.drop('idle');
  }
}
