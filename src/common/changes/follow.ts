import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Asked } from '@/toolkit/Asked';
import type { EventClass } from '@/toolkit/EventBus';
import type { ViewState } from '@/toolkit/view';
import { askedFromHere } from '../ask';
import { isRefusal } from './change';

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

/**
 * Returns a function for the `stillValid` option of `change`. `value` returns a part of `shown`, such as the status of
 * an order. The returned function checks whether this part is still the same as when the shopper tapped. If `shown`
 * isn't loaded at the time of the check, the function loads it first.
 */
export function asSeen(shown: Asked<string>, value: () => unknown) {
  const seen = value();
  return async () => {
    const stillAsked = askedFromHere();
    if (['idle', 'loading', 'failed'].includes(shown.state)) await shown.refresh();
    const hasFailed = shown.state === 'failed';
    const stillValid = !hasFailed && value() === seen;
    // A visible page has already shown the error of its failed reload, so show one here only if the shopper has left
    // the page.
    if (hasFailed && !stillAsked()) ZelvoBaseApp.showAndDismiss('normal', '请求失败');
    else if (!hasFailed && !stillValid) ZelvoBaseApp.showAndDismiss('normal', '已更新，请确认后再试');
    return stillValid;
  };
}
