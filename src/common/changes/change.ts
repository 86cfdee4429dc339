import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { stayFor } from '@/core/toSend';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { isSameEvent } from '@/toolkit/EventBus';
import { pageStack } from '@/toolkit/pageStack';
import { sameWish, vainTaps } from '@/toolkit/taps';
import { type Asking, type Telling, tellFailure, tellLostAnswer } from '../ask';
import { Doubt } from './Doubt';
import type { Results } from './Results';

export interface Sending extends Telling {
  /** What else changes with the thing. */
  also?: object[];
  /** Asked right before sending: whether what the shopper has agreed to still stands. If not, it says so itself. */
  stillValid?: () => Promise<boolean>;
}

interface Repeated {
  /** For what would be done twice if it were sent again. */
  results?: Results;
  /** Twice, it costs nothing and can be taken back: the shopper isn't asked before he sends it once more. */
  isHarmless?: boolean;
}

interface Changing extends Sending, Repeated, Pick<Asking, 'quiet'> {
  /** Comes first: the shopper's yes to a question, as `showAlert({ … }).closed` gives it. */
  question?: () => Promise<unknown>;
  /** For one of several things on a page: the shopper can go on to the next one while the loading layer shows. */
  letsTaps?: boolean;
}

/**
 * Has the mall do something that counts once: an order cancelled, a card bound, a parcel sent. The request comes back
 * after a success; everything else has been told. The thing is the event that tells of its changes, and equal events
 * are one thing, whichever page asks:
 *
 * `if (await change(new AddressRefreshEvent(id), call('user/address/delete', { id }))) …`
 */
export const change = <R extends ZelvoBaseRequest>(
  thing: object,
  request: R,
  { results, isHarmless, question, quiet, letsTaps, ...sending }: Changing = {},
) =>
  once(
    thing,
    request.wish,
    async (change): Promise<R | undefined> => {
      if (question && !change.isConfirmed && !(await question())) return undefined;
      const answer = change.send(request, sending);
      const answered = await (quiet ? answer : ZelvoBaseApp.whileLoading(answer, { letsTaps }));
      if (answered?.isSuccess()) return answered;
      if (answered) tellFailure(answered, sending);
      return undefined;
    },
    { results, isHarmless },
  );

/** The latest change of each thing. */
let changes: Change[] = [];

/** Nothing tapped is lost in silence. */
export const tellToWait = () => ZelvoBaseApp.showAndDismiss('normal', '正在处理，请稍候');

/** Whether the mall is being asked to change this. */
export const isChanging = (thing: object) =>
  changes.some((one) => one.isUnderWay && isSameEvent(one.thing, thing));

/** Whether an event tells of a change that the mall has refused: a page that it would have brought to its end stays. */
export const isRefusal = (event: object) =>
  changes.some(({ isTaken, news }) => !isTaken && news.includes(event));

const doubtAbout = (thing: object, { label }: Results) =>
  new Doubt(ZelvoBaseApp.getToken(), label, Object.values(thing));

/** Notes that a page has shown the outcome of the last submission: the next one goes out without a question. */
export const settle = (thing: object, results: Results) => doubtAbout(thing, results).end();

interface Once extends Repeated {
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
  { joined, ...repeated }: Once = {},
): Promise<T | undefined> {
  const change = new Change(thing, wish, repeated);
  const first = changes.find((one) => isSameEvent(one.thing, thing));
  if (first && !first.isOver(wish)) return join<T>(first, change, joined);
  changes = [...changes.filter((one) => one !== first), change];
  const run = async () => {
    try {
      if (change.doubt?.isOpen && !(await change.isWantedAgain())) return undefined;
      return await action(change);
    } finally {
      change.end();
    }
  };
  const ended = run();
  change.result = ended.catch(() => {});
  return ended;
}

/** Goes on with the first tap, or tells another wish to wait. */
async function join<T>(first: Change, next: Change, joined: Once['joined']): Promise<T | undefined> {
  if (first.wish !== next.wish) tellToWait();
  // Whoever has tapped the loading layer away sees it again.
  else if (first.page === next.page) vainTaps.value++;
  else {
    const result = await ZelvoBaseApp.whileLoading(first.result);
    joined?.(first);
    return result as T;
  }
  return undefined;
}

/** Something that counts once, from the tap until its result is on the screen. */
export class Change {
  /** Settles when the action has ended, however it ended. */
  result!: Promise<unknown>;
  /** The mall has done it, or may have. */
  isTaken = false;
  /** The events that tell of it. */
  news: object[] = [];
  private endedAt = Number.POSITIVE_INFINITY;
  readonly page = pageStack.topPage.value!;
  private token = ZelvoBaseApp.getToken();
  private results?: Results;
  /** Whether the same may have been done before: its answer got lost. */
  readonly doubt?: Doubt;
  /** The shopper has said already that he wants it. */
  isConfirmed = false;

  constructor(
    readonly thing: object,
    readonly wish: string,
    { results, isHarmless }: Repeated,
  ) {
    this.results = results;
    if (results && !isHarmless) this.doubt = doubtAbout(thing, results);
  }

  get isUnderWay() {
    return this.endedAt === Number.POSITIVE_INFINITY;
  }

  /** Whether a tap with this wish means something new. */
  isOver(wish: string) {
    if (this.isTaken && this.news.some((event) => ZelvoEventBus.eventBus.isArriving(event))) return false;
    return performance.now() - this.endedAt >= (this.isTaken && wish === this.wish ? sameWish : 0);
  }

  /** The shopper alone knows whether the last one was done, or is to be done twice. */
  async isWantedAgain() {
    const tell = () => ZelvoEventBus.eventBus.fire(this.thing);
    this.isConfirmed = await this.results!.isWantedAgain(tell, this.page);
    if (this.isConfirmed) this.doubt!.end();
    return this.isConfirmed;
  }

  end() {
    this.endedAt = performance.now();
    // They hold on to the page, which may be closed by now.
    this.results = undefined;
  }

  /**
   * Sends it, also for one who leaves meanwhile, and gives the request once the mall has answered it, well or badly. All
   * who show the thing then ask for it anew: a refusal tells that they are out of date, and without an answer nobody
   * knows how it stands.
   */
  async send<R extends ZelvoBaseRequest>(
    request: R,
    { also = [], stillValid, ...telling }: Sending = {},
  ): Promise<R | undefined> {
    if (!(await stayFor(this.deliver(request, stillValid)))) return undefined;
    const isLost = !request.hasAnswer;
    this.isTaken = isLost || request.isTaken();
    this.news = [this.thing, ...also];
    const tell = () => {
      for (const event of this.news) ZelvoEventBus.eventBus.fire(event);
    };
    if (isLost && this.results) {
      this.results.explain(tell, this.page);
      return undefined;
    }
    tell();
    if (!isLost) return request;
    tellLostAnswer(this.thing, request, telling);
    return undefined;
  }

  private async deliver(request: ZelvoBaseRequest, stillValid?: Sending['stillValid']) {
    if (stillValid && !(await stillValid())) return false;
    if (this.token !== ZelvoBaseApp.getToken()) return false;
    this.doubt?.begin();
    await request.handle();
    if (request.hasAnswer) this.doubt?.end();
    return true;
  }
}
