/** A value that tells its listeners at once when another one is set. */
export class Notifier<T> {
  private listeners = new Set<(value: T) => void>();

  constructor(private current: T) {}

  get value() {
    return this.current;
  }

  set value(next: T) {
    if (Object.is(next, this.current)) return;
    this.current = next;
    this.notify();
  }

  listen(listener: (value: T) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  protected notify() {
    for (const listener of [...this.listeners]) listener(this.current);
  }
}
