import { Listenable } from './Notifier';

/** Base class of `Loaded` and `PagedList`. Views listen to it, and only the answer to the latest request counts. */
export abstract class Asked<State extends string> extends Listenable {
  /** When the latest request was made (`performance.now()`). */
  askedAt = 0;
  private questions = 0;

  constructor(public state: State) {
    super();
  }

  /**
   * Reloads because something has changed. Settles when the load has succeeded or failed. With `silent`, the shopper
   * sees neither the loading layer nor an error.
   */
  abstract refresh(options?: { silent?: boolean }): Promise<void>;

  protected change(state: State) {
    this.state = state;
    this.changed();
  }

  /** Settles at the next change. */
  nextChange() {
    return new Promise<void>((resolve) => {
      const release = this.listen(() => {
        release();
        resolve();
      });
    });
  }

  /** Settles when loading has ended, even if another request has replaced the first one meanwhile. */
  protected async loadingEnd() {
    do await this.nextChange();
    while (this.state === 'loading');
  }

  /** Sets the state and ignores the answer to a pending request. */
  protected drop(state: State) {
    this.questions++;
    this.change(state);
  }

  /** Passes the answer to `use`, or undefined after a failure. Does nothing if a newer request was made meanwhile. */
  protected async question<T>(load: () => Promise<T | undefined>, use: (answer?: T) => void) {
    const question = ++this.questions;
    this.askedAt = performance.now();
    this.change('loading' as State);
    let answer: T | undefined;
    try {
      answer = await load();
    } catch (error) {
      console.error(error);
    }
    if (question === this.questions) use(answer);
  }
}
