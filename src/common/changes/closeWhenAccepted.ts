import type { EventClass } from '@/toolkit/EventBus';
import type { ViewState } from '@/toolkit/view';
import { isRefusal } from './change';

/**
 * Closes a form once the mall has accepted the change that the form is for. This also works if another page has sent
 * the change, so that the shopper can't submit it twice.
 */
export function closeWhenAccepted<E extends object>(
  page: Pick<ViewState, 'listen' | 'route'>,
  type: EventClass<E>,
  isMeant: (thing: E) => boolean,
  close = () => page.route.close(),
) {
  page.listen(type, (event) => isMeant(event) && !isRefusal(event) && close());
}
