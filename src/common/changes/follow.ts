import type { Asked } from '@/toolkit/Asked';
import type { EventClass } from '@/toolkit/EventBus';
import type { ViewState } from '@/toolkit/view';

/**
 * Reloads `shown` (a record or a list) when an event of the class `type` is fired. If the page is covered at that
 * moment, `shown` reloads once the page is visible again. `isMeant` returns whether an event concerns `shown`. By
 * default, all events do.
 */
export function follow<E extends object>(
  page: Pick<ViewState, 'listenWhenSeen'>,
  type: EventClass<E>,
  shown: Asked<string>,
  isMeant: (thing: E) => boolean = () => true,
) {
  page.listenWhenSeen(type, (event) => isMeant(event) && shown.refresh());
}
