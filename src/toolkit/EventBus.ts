// biome-ignore lint/suspicious/noExplicitAny: an event class may take any arguments
export type EventClass<E> = abstract new (...args: any[]) => E;

/** Whether both tell the same: they are of one class and hold the same values. */
export const isSameEvent = (one: object, other: object) =>
  one.constructor === other.constructor && String(Object.values(one)) === String(Object.values(other));

interface Subscription {
  type: EventClass<unknown>;
  handler: (event: never) => unknown;
}

/** Carries events to those who asked for their class, after the firing code has finished its step. */
export class EventBus {
  private subscriptions = new Set<Subscription>();
  /** What the hearers of an event are still doing about it. */
  private works = new Map<object, Set<Promise<unknown>>>();

  /** @param handler What it gives is waited for: the event has arrived once that has settled. */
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

  /** The event hasn't arrived before `work` has settled. */
  during(event: object, work: unknown) {
    if (!(work instanceof Promise)) return;
    const works = this.works.get(event) ?? new Set();
    this.works.set(event, works.add(work));
    const end = () => works.delete(work) && !works.size && this.works.delete(event);
    work.then(end, end);
  }

  /** Settles when nobody has to do anything more about the event. */
  async arrived(event: object) {
    while (this.works.has(event)) await Promise.allSettled(this.works.get(event)!);
  }

  isArriving(event: object) {
    return this.works.has(event);
  }
}

export const eventBus = new EventBus();
