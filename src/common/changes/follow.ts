import type { EventClass } from '@/toolkit/EventBus';
import type { Route } from '@/toolkit/pageStack';

/** What was sent without an answer, until a page has shown what became of it. */
export const unsure = new Set<{ thing: object; since: number }>();
/** Whether an open page is seen that shows the thing. */
export const viewers = new Set<(thing: object) => boolean>();

interface Shown {
  /** When the mall was asked for what is shown now. */
  knownSince: number;
  listen(listener: () => void): () => void;
  refresh(): Promise<void>;
}

interface Page {
  readonly route?: Route;
  own(release: () => void): void;
  listenWhenSeen<E extends object>(type: EventClass<E>, handler: (event: E) => unknown): void;
}

/**
 * `data` shows such things: the mall is asked for it anew when one has changed, and once it has come everybody knows
 * what became of those whose answer got lost. `isShown` tells whether it shows a thing, if not all of them.
 */
export function follow<E extends object>(
  page: Page,
  type: EventClass<E>,
  data: Shown,
  isShown: (thing: E) => boolean = () => true,
) {
  const shows = (thing: object) => thing instanceof type && isShown(thing);
  const isSeenWith = (thing: object) => shows(thing) && (page.route?.isSeen ?? true);
  viewers.add(isSeenWith);
  page.own(() => viewers.delete(isSeenWith));
  page.listenWhenSeen(type, (event) => isShown(event) && data.refresh());
  page.own(
    data.listen(() => {
      for (const one of unsure) if (shows(one.thing) && one.since <= data.knownSince) unsure.delete(one);
    }),
  );
}
