import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import type { Asked } from '@/toolkit/Asked';
import type { EventClass } from '@/toolkit/EventBus';
import type { ViewState } from '@/toolkit/view';
import { askedFromHere, type Telling, tellFailure } from '../ask';
import { endDoubts, isUnsure, recall } from './doubts';

interface Viewer {
  shows: (thing: object) => boolean;
  page: Pick<ViewState, 'route'>;
}

/** The pages that follow something, covered ones too. */
const viewers = new Set<Viewer>();

const viewersOf = (thing: object) => [...viewers].filter(({ shows }) => shows(thing));
const isSeen = ({ page }: Viewer) => page.route?.isSeen ?? true;

/** Whether a page that is seen shows the thing. */
export const isShown = (thing: object) => viewersOf(thing).some(isSeen);

/**
 * Says "failed" only where no page shows what became of the thing, nor will when it is seen again: the mall may have
 * done it.
 */
export async function tellLostAnswer(thing: object, request: ZelvoBaseRequest, telling: Telling) {
  await ZelvoEventBus.eventBus.arrived(thing);
  const pages = viewersOf(thing);
  const isShownLater = pages.length > 0 && !pages.some(isSeen);
  if (isUnsure(thing) && !isShownLater) tellFailure(request, telling);
  else if (telling.failure !== null) ZelvoBaseApp.showAndDismiss('normal', '网络异常，请以更新后的内容为准');
}

/**
 * `shown`, a record or a list, shows such things: the mall is asked for it anew when one has changed, and once it has
 * come everybody knows what became of those whose answer got lost. `isMeant` tells whether it shows a thing, if not all
 * of them. What a change leaves only a trace in, like a balance, isn't shown by that: `listenWhenSeen` is for it.
 */
export function follow<E extends object>(
  page: Pick<ViewState, 'route' | 'own' | 'listenWhenSeen'>,
  type: EventClass<E>,
  shown: Asked<string>,
  isMeant: (thing: E) => boolean = () => true,
) {
  const shows = (thing: object) => thing instanceof type && isMeant(thing);
  const viewer = { shows, page };
  viewers.add(viewer);
  page.own(() => viewers.delete(viewer));
  page.listenWhenSeen(type, (event) => isMeant(event) && shown.refresh());
  recall(type);
  page.own(shown.listen(() => endDoubts(shows, shown.knownSince)));
}

/**
 * For `stands`: whether something is still as the shopper sees it at the tap. Only what is being loaded, or couldn't be
 * had the last time, is in doubt.
 */
export function asSeen(shown: Asked<string>, value: () => unknown) {
  const seen = value();
  return async () => {
    const stillAsked = askedFromHere();
    if (['idle', 'loading', 'failed'].includes(shown.state)) await shown.refresh();
    const hasFailed = shown.state === 'failed';
    const stands = !hasFailed && value() === seen;
    // A page that is seen tells by itself what it couldn't get.
    if (hasFailed && !stillAsked()) ZelvoBaseApp.showAndDismiss('normal', '请求失败');
    else if (!hasFailed && !stands) ZelvoBaseApp.showAndDismiss('normal', '已更新，请确认后再试');
    return stands;
  };
}
