// biome-ignore lint/suspicious/noExplicitAny: an event class may take any arguments
export type EventClass<E> = abstract new (...args: any[]) => E;

interface Subscription {
  type: EventClass<unknown>;
  handler: (event: never) => void;
}

/** Carries events to those who asked for their class, after the firing code has finished its step. */
export class EventBus {
  private subscriptions = new Set<Subscription>();

  on<E>(type: EventClass<E>, handler: (event: E) => void): () => void {
    const subscription: Subscription = { type, handler };
    this.subscriptions.add(subscription);
    return () => this.subscriptions.delete(subscription);
  }

  fire(event: object) {
    const receivers = [...this.subscriptions].filter(({ type }) => event instanceof type);
    for (const subscription of receivers) {
      queueMicrotask(() => {
        if (this.subscriptions.has(subscription)) subscription.handler(event as never);
      });
    }
  }
}

export const eventBus = new EventBus();
