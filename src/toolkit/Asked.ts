import { Listenable } from './Notifier';

/** What a list and a single record have in common: views follow it, and only the latest question is answered. */
export abstract class Asked<State extends string> extends Listenable {
  /** The time (ms) of the latest question. */
  askedAt = 0;
  private questions = 0;

  constructor(public state: State) {
    super();
  }

  /**
   * Asks again because something has been changed; settles when the answer is there, or can't be had. With `silent`,
   * nobody learns of it, nor of a failure.
   */
  abstract refresh(options?: { silent?: boolean }): Promise<void>;

  protected change(state: State) {
    this.state = state;
    this.changed();
  }

  /** Settles with the next change. */
  news() {
    return new Promise<void>((resolve) => {
      const release = this.listen(() => {
        release();
        resolve();
      });
    });
  }

  /** Settles when nothing is on its way any more. */
  protected async arrival() {
    do await this.news();
    while (this.state === 'loading');
  }

  /** Nobody waits any more for an answer that is on its way. */
  protected drop(state: State) {
    this.questions++;
    this.change(state);
  }

  /** `use` gets the answer, or nothing after a failure, unless something else has been asked since. */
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
