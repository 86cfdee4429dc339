// biome-ignore lint/suspicious/noExplicitAny: an event class may take any arguments
export type EventClass<E> = abstract new (...args: any[]) => E;

/** Whether two events have the same class and the same values. */
export const isSameEvent = (one: object, other: object) =>
  one.constructor === other.constructor && String(Object.values(one)) === String(Object.values(other));

interface Subscription {
  type: EventClass<unknown>;
  handler: (event: never) => unknown;
}

/** Passes events to the handlers of their class. Handlers run asynchronously, after the code that fires the event. */
export class EventBus {
  private subscriptions = new Set<Subscription>();
  /** For each event, the work that its handlers haven't finished yet. */
  private works = new Map<object, Set<Promise<unknown>>>();

  /** @param handler If it returns a promise, `arrived` waits for that. */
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

  /** Makes `arrived` also wait for `work`, if that is a promise. */
  during(event: object, work: unknown) {
    if (!(work instanceof Promise)) return;
    const works = this.works.get(event) ?? new Set();
    this.works.set(event, works.add(work));
    const end = () => works.delete(work) && !works.size && this.works.delete(event);
    work.then(end, end);
  }

  /** Settles when all handlers have finished their work for this event. */
  async arrived(event: object) {
    while (this.works.has(event)) await Promise.allSettled(this.works.get(event)!);
  }

  isArriving(event: object) {
    return this.works.has(event);
  }
}

export const eventBus = new EventBus();
