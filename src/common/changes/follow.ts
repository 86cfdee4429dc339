import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Asked } from '@/toolkit/Asked';
import type { EventClass } from '@/toolkit/EventBus';
import type { ViewState } from '@/toolkit/view';
import { askedFromHere } from '../ask';
import { isRefusal } from './change';

/**
 * `shown`, a record or a list, is asked for anew when such a thing has changed. `isMeant` tells whether it shows that one,
 * if not all of them.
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
 * A form goes once the mall has taken what it is for, whichever page has sent that: opened anew meanwhile, it would send
 * it twice.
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
 * For `stillValid`: whether something is still as the shopper sees it at the tap. Only what is being loaded, or couldn't be
 * had the last time, is in doubt.
 */
export function asSeen(shown: Asked<string>, value: () => unknown) {
  const seen = value();
  return async () => {
    const stillAsked = askedFromHere();
    if (['idle', 'loading', 'failed'].includes(shown.state)) await shown.refresh();
    const hasFailed = shown.state === 'failed';
    const stillValid = !hasFailed && value() === seen;
    // A page that is seen tells by itself what it couldn't get.
    if (hasFailed && !stillAsked()) ZelvoBaseApp.showAndDismiss('normal', '请求失败');
    else if (!hasFailed && !stillValid) ZelvoBaseApp.showAndDismiss('normal', '已更新，请确认后再试');
    return stillValid;
  };
}
