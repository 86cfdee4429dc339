import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { jsonText } from '@/models/json';
import { eventBus } from '@/toolkit/EventBus';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { isSameSpot, latestSpot, sameWish } from '@/toolkit/taps';
import { type Telling, tellFailure } from '../ask';
import { unsure, viewers } from './follow';
import { lostAnswer } from './lostAnswer';

/** Where the shopper sees what became of a change whose answer got lost. The page there must `follow` the thing. */
export interface Results {
  /** The button that leads there: "查看订单". */
  label: string;
  open: () => void;
}

export interface Sending extends Telling {
  /** What else changes with the thing. */
  also?: object[];
  /** Asked right before sending: whether what the shopper has agreed to still stands. If not, it says so itself. */
  stands?: () => Promise<boolean>;
  /** Whether the mall has done it; unless given, that is a success. */
  isTaken?: (request: ZelvoBaseRequest) => boolean;
  /** Unless given, a lost answer is a failure like any other, and the list in sight tells what became of it. */
  results?: Results;
}

/** The latest change of each thing. */
export let changes: Change[] = [];

export const isSameThing = (one: object, other: object) =>
  one.constructor === other.constructor && String(Object.values(one)) === String(Object.values(other));

/** What a request is about, to the last value. */
export const wishOf = (request: ZelvoBaseRequest) => request.endpoint + jsonText(request.requestData);

const isUnsure = (thing: object) => [...unsure].some((one) => isSameThing(one.thing, thing));

/** Something that counts once, from the tap until its result is on the screen. */
export class Change {
  /** Settles when the action has ended, however it ended. */
  result!: Promise<unknown>;
  /** The mall has done it, or may have. */
  isTaken = false;
  private news: object[] = [];
  endedAt = Number.POSITIVE_INFINITY;
  /** When its result came onto the screen. */
  private shownAt = Number.POSITIVE_INFINITY;
  private spot = latestSpot();
  readonly page: Route | undefined = pageStack.topPage.value;
  private token = ZelvoBaseApp.getToken();

  constructor(
    readonly thing: object,
    readonly wish: string,
  ) {}

  /** Whether a tap with this wish means something new. */
  isOver(wish: string) {
    if (this.news.some((event) => eventBus.isArriving(event))) return false;
    return performance.now() - this.endedAt > (this.isTaken && wish === this.wish ? sameWish : -1);
  }

  async end() {
    this.endedAt = performance.now();
    await Promise.all(this.news.map((event) => eventBus.arrived(event)));
    this.shownAt = performance.now();
  }

  /** Its row has only just gone, and that of `next` has moved under the finger: nobody meant that one. */
  hasMadeRoomFor(next: Change) {
    return (
      this.isTaken &&
      this.thing.constructor === next.thing.constructor &&
      Math.abs(performance.now() - this.shownAt) < sameWish &&
      isSameSpot(this.spot, next.spot)
    );
  }

  /**
   * Sends it, unless the shopper has left, and gives the request once the mall has answered it, well or badly. All who
   * show the thing hear of it when it is done, and also when no answer came: then nobody knows.
   */
  async send<R extends ZelvoBaseRequest>(
    request: R,
    { also = [], stands, isTaken, results, ...telling }: Sending = {},
  ): Promise<R | undefined> {
    if (stands && !(await stands())) return undefined;
    if (this.page?.isOpen === false || this.token !== ZelvoBaseApp.getToken()) return undefined;
    if (results) lostAnswer().catch(() => {});
    await request.handle();
    const isLost = !request.hasAnswer;
    this.isTaken = isLost || (isTaken ? isTaken(request) : request.isSuccess());
    if (isLost) unsure.add({ thing: this.thing, since: performance.now() });
    if (this.isTaken) {
      this.news = [this.thing, ...also];
      for (const event of this.news) eventBus.fire(event);
    }
    if (!isLost) return request;
    if (results) this.leadTo(results);
    else tellFailure(request, telling);
    return undefined;
  }

  private leadTo(results: Results) {
    const { page } = this;
    if (page?.isOpen === false) sayWhereToLook(results);
    else if (page && !page.isSeen) page.onceSeen(() => explain(results));
    else explain(results);
  }
}

const sayWhereToLook = ({ label }: Results) =>
  ZelvoBaseApp.showAndDismiss('normal', `没有收到提交结果，请${label}`);

const explain = (results: Results) =>
  lostAnswer().then(
    ({ explainLostAnswer }) => explainLostAnswer(results),
    () => sayWhereToLook(results),
  );

interface Once {
  results?: Results;
  /** Another page has done the same, and has just ended. */
  joined?: (first: Change) => void;
}

/**
 * Runs what a tap begins, unless it runs already: the same wish joins the first one, another one for the same thing is
 * told to wait. `wish` is what the shopper wants of the thing, as a text.
 */
export async function once<T>(
  thing: object,
  wish: string,
  action: (change: Change) => Promise<T>,
  { results, joined }: Once = {},
): Promise<T | undefined> {
  const change = new Change(thing, wish);
  const first = changes.find((one) => isSameThing(one.thing, thing));
  if (first && !first.isOver(wish)) {
    if (first.wish !== wish) ZelvoBaseApp.showAndDismiss('normal', '正在处理，请稍候');
    else if (first.page !== change.page) {
      // On one page, the first tap goes on for both.
      await ZelvoBaseApp.whileLoading(first.result);
      joined?.(first);
      return (await first.result) as T;
    }
    return undefined;
  }
  if (!first && changes.some((one) => one.hasMadeRoomFor(change))) return undefined;
  if (isUnsure(thing) && (await isLookedUp(thing, results))) return undefined;
  changes = [...changes.filter((one) => one !== first), change];
  const ended = action(change);
  change.result = ended.catch(() => {});
  try {
    return await ended;
  } finally {
    change.end();
  }
}

/** What became of the thing the last time is to be seen first. False: no page in sight shows that. */
async function isLookedUp(thing: object, results?: Results) {
  if (!results && ![...viewers].some((shows) => shows(thing))) return false;
  // Also a page that stands open already may have asked for it in vain.
  eventBus.fire(thing);
  if (results) explain(results);
  else {
    await ZelvoBaseApp.whileLoading(eventBus.arrived(thing));
    ZelvoBaseApp.showAndDismiss('normal', isUnsure(thing) ? '网络异常，请稍后再试' : '已更新，请确认后再试');
  }
  return true;
}
