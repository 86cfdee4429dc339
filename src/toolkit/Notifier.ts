/** An object that notifies its listeners of changes. Listeners are called synchronously. */
export class Listenable<News = void> {
  private listeners = new Set<(news: News) => void>();

  listen(listener: (news: News) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** @internal */
  changed(news: News) {
    for (const listener of [...this.listeners]) listener(news);
  }
}

/** Holds a value, and calls its listeners when the value changes. */
export class Notifier<T> extends Listenable<T> {
  constructor(private current: T) {
    super();
  }

  get value() {
    return this.current;
  }

  set value(next: T) {
    if (Object.is(next, this.current)) return;
    this.current = next;
    this.changed(next);
  }
}
