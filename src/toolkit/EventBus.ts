// biome-ignore lint/suspicious/noExplicitAny: an event class may take any arguments
export type EventClass<E> = abstract new (...args: any[]) => E;

/** Returns whether two events have the same class and the same values. */
export const isSameEvent = (one: object, other: object) =>
  one.constructor === other.constructor && String(Object.values(one)) === String(Object.values(other));

interface Subscription {
  type: EventClass<unknown>;
  handler: (event: never) => unknown;
}

/**
 * Passes each event to the handlers registered for its class. Handlers run asynchronously, after `fire` has returned.
 */
export class EventBus {
  private subscriptions = new Set<Subscription>();
  /** For each event, the pending promises that `arrived()` waits for. */
  private works = new Map<object, Set<Promise<unknown>>>();

  /** @param handler If the handler returns a promise, `arrived()` waits for that promise. */
  on<E>(type: EventClass<E>, handler: (event: E) => unknown): () => void {
    const subscription: Subscription = { type, handler };
    this.subscriptions.add(subscription);
    return () => this.subscriptions.delete(subscription);
  }

  fire(event: object) {
    for (const subscription of this.subscriptions) {
      if (!(event instanceof subscription.type)) continue;
      const heard = Promise.resolve().then(
        () => this.subscriptions.has(subscription) && subscription.handler(event as never),
      );
      this.during(event, heard.catch(console.error));
    }
  }

  /** If `work` is a promise, it counts as part of handling `event`: `arrived(event)` waits for it, too. */
  during(event: object, work: unknown) {
    if (!(work instanceof Promise)) return;
    const works = this.works.get(event) ?? new Set();
    this.works.set(event, works.add(work));
    const end = () => works.delete(work) && !works.size && this.works.delete(event);
    work.then(end, end);
  }

  /** Waits until all handlers have finished processing this event. */
  async arrived(event: object) {
    while (this.works.has(event)) await Promise.allSettled(this.works.get(event)!);
  }

  isArriving(event: object) {
    return this.works.has(event);
  }
}

export const eventBus = new EventBus();
