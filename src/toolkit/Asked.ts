import { Listenable } from './Notifier';

/**
 * Base class of `Loaded` and `PagedList`, which load data from the server and notify their listeners of changes. Only
 * the response to the latest request is used.
 */
export abstract class Asked<State extends string> extends Listenable {
  /** When the latest request was made (`performance.now()`). */
  askedAt = 0;
  private questions = 0;

  constructor(public state: State) {
    super();
  }

  /**
   * Reloads the data after something has changed. The promise resolves when loading has succeeded or failed. With
   * `silent`, neither the loading layer nor an error is shown.
   */
  abstract refresh(options?: { silent?: boolean }): Promise<void>;

  protected change(state: State) {
    this.state = state;
    this.changed();
  }

  /** Waits for the next change to the state or the data. */
  nextChange() {
    return new Promise<void>((resolve) => {
      const release = this.listen(() => {
        release();
        resolve();
      });
    });
  }

  /** Waits until loading has ended. If a newer request replaces the current one, waits for the newer request. */
  protected async loadingEnd() {
    do await this.nextChange();
    while (this.state === 'loading');
  }

  /** Sets the state. If a request is still pending, its response will be ignored. */
  protected drop(state: State) {
    this.questions++;
    this.change(state);
  }

  /**
   * Makes a request and passes the response to `use`, or undefined if the request has failed. Doesn't call `use` if a
   * newer request has been made in the meantime.
   */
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
