/** What a list and a single record have in common: views follow it, and only the latest question is answered. */
export abstract class Asked<State extends string> {
  /** When (`performance.now()`) that was asked for which has come last. */
  knownSince = 0;
  private questions = 0;
  private listeners = new Set<() => void>();
  /** Settles when nothing is on its way any more. */
  protected coming = Promise.resolve();
  private settle = () => {};

  constructor(public state: State) {}

  /** Calls `listener` on every change. */
  listen(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  protected change(state: State) {
    this.state = state;
    for (const listener of [...this.listeners]) listener();
  }

  /** Nobody waits any more for an answer that is on its way. */
  protected drop(state: State) {
    this.questions++;
    this.settle();
    this.change(state);
  }

  /**
   * `use` gets the answer, or nothing after a failure, unless something else has been asked since. What this returns
   * settles with the latest answer.
   */
  protected question<T>(load: () => Promise<T | undefined>, use: (answer?: T) => void): Promise<void> {
    const question = ++this.questions;
    if (this.state !== 'loading')
      this.coming = new Promise((resolve) => {
        this.settle = resolve;
      });
    const { coming } = this;
    const askedAt = performance.now();
    this.change('loading' as State);
    attempt(load).then((answer) => {
      if (question !== this.questions) return;
      if (answer !== undefined) this.knownSince = askedAt;
      this.settle();
      use(answer);
    });
    return coming;
  }
}

async function attempt<T>(load: () => Promise<T | undefined>) {
  try {
    return await load();
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
