import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { stayFor } from '@/core/toSend';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { isSameEvent } from '@/toolkit/EventBus';
import { pageStack } from '@/toolkit/pageStack';
import { doubleTapTime, repeatedTaps } from '@/toolkit/taps';
import { type Asking, type Telling, tellFailure, tellLostAnswer } from '../ask';
import { ZelvoBaseApp } from '../ZelvoBaseApp';
import { Doubt } from './Doubt';
import type { Results } from './Results';

export interface Sending extends Telling {
  /** Events for other things that the request changes, such as the shopper's balance. */
  also?: object[];
  /**
   * Called right before the request is sent. Returns whether the data that the shopper agreed to is still up to date.
   * If not, the request isn't sent, and this function must show a toast.
   */
  stillValid?: () => Promise<boolean>;
}

interface Repeated {
  /**
   * Needed for changes that would be made twice if the request were sent twice. If the response is lost, `results`
   * leads the shopper to the page that shows the outcome.
   */
  results?: Results;
  /**
   * True if a duplicate costs nothing and can be undone. The shopper can then submit the same thing again without being
   * asked for confirmation.
   */
  isHarmless?: boolean;
}

interface Changing extends Sending, Repeated, Pick<Asking, 'quiet'> {
  /**
   * Asks the shopper for confirmation first, for example with `showAlert({ … }).closed`. If the result is falsy, the
   * request isn't sent.
   */
  question?: () => Promise<unknown>;
  /** True if taps pass through the loading layer, so that the shopper can use the rest of the page in the meantime. */
  letsTaps?: boolean;
}

/**
 * Sends a change that must be made only once, such as cancelling an order or binding a card. Returns the request after
 * a success. After a failure, informs the shopper and returns undefined.
 *
 * `if (await change(new AddressRefreshEvent(id), call('user/address/delete', { id }))) …`
 *
 * `thing` is an event that identifies what is changed, in this example an address. Once the mall has responded, the
 * event is fired, and all pages that follow it reload. Two events of the same class with the same values identify the
 * same thing, even if different pages create them.
 */
export const change = <R extends ZelvoBaseRequest>(
  thing: object,
  request: R,
  { results, isHarmless, question, quiet, letsTaps, ...sending }: Changing = {},
) =>
  once(
    thing,
    request.fingerprint,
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

/** The latest change to each thing (see `change`). */
let changes: Change[] = [];

/** Shows "please wait" when a tap is refused, so that the shopper knows that the tap was noticed. */
export const tellToWait = () => ZelvoBaseApp.showAndDismiss('normal', '正在处理，请稍候');

/** Returns whether a change to this thing is in progress. */
export const isChanging = (thing: object) =>
  changes.some((one) => one.isUnderWay && isSameEvent(one.thing, thing));

/**
 * Returns whether an event was fired because the mall has refused a change. Pages that close after a successful change
 * must then stay open.
 */
export const isRefusal = (event: object) =>
  changes.some(({ mayBeDone, news }) => !mayBeDone && news.includes(event));

const doubtAbout = (thing: object, { label }: Results) =>
  new Doubt(ZelvoBaseApp.getToken(), label, Object.values(thing));

/**
 * Records that a page has shown the outcome of the last submission. The shopper can then submit the same thing again
 * without being asked for confirmation.
 */
export const settle = (thing: object, results: Results) => doubtAbout(thing, results).end();

interface Once extends Repeated {
  /**
   * If another page has already started the same change, this function is called instead of `action`, as soon as that
   * change has ended.
   */
  joined?: (first: Change) => void;
}

/**
 * Runs `action` after a tap. If an earlier change to the same thing isn't over yet, the same change isn't sent again,
 * and a different change is refused with "please wait".
 *
 * `fingerprint` is a text that describes the change, such as the endpoint with its parameters. Two changes to the same
 * thing are the same if their fingerprints are equal.
 */
export async function once<T>(
  thing: object,
  fingerprint: string,
  action: (change: Change) => Promise<T>,
  { joined, ...repeated }: Once = {},
): Promise<T | undefined> {
  const change = new Change(thing, fingerprint, repeated);
  const first = changes.find((one) => isSameEvent(one.thing, thing));
  if (first && !first.isOver(fingerprint)) return join<T>(first, change, joined);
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

/**
 * Handles a tap while an earlier change to the same thing (`first`) isn't over yet. If another page has started the
 * same change, waits for that change and returns its result.
 */
async function join<T>(first: Change, next: Change, joined: Once['joined']): Promise<T | undefined> {
  if (first.fingerprint !== next.fingerprint) tellToWait();
  // Counting a repeated tap shows the loading layer again, in case the shopper has hidden it.
  else if (first.page === next.page) repeatedTaps.value++;
  else {
    const result = await ZelvoBaseApp.whileLoading(first.result);
    joined?.(first);
    return result as T;
  }
  return undefined;
}

/** Tracks a change that must be made only once, from the tap until the result is on the screen. */
export class Change {
  /** The result of the action. Resolves to undefined if the action has failed. */
  result!: Promise<unknown>;
  /** True if the mall has made the change, or might have made it because the response was lost. */
  mayBeDone = false;
  /** The events that are fired after the change. */
  news: object[] = [];
  private endedAt = Number.POSITIVE_INFINITY;
  readonly page = pageStack.topPage.value!;
  private token = ZelvoBaseApp.getToken();
  private results?: Results;
  /** Remembers whether the same change has been sent before without getting a response. */
  readonly doubt?: Doubt;
  /** True once the shopper has agreed to send the same change again. The `question` is then skipped. */
  isConfirmed = false;

  constructor(
    readonly thing: object,
    readonly fingerprint: string,
    { results, isHarmless }: Repeated,
  ) {
    this.results = results;
    if (results && !isHarmless) this.doubt = doubtAbout(thing, results);
  }

  get isUnderWay() {
    return this.endedAt === Number.POSITIVE_INFINITY;
  }

  /**
   * Returns whether a new tap can start another change to the same thing. Returns false while this change is in
   * progress or pages are still loading its result, and for the second tap of a double tap.
   */
  isOver(fingerprint: string) {
    if (this.mayBeDone && this.news.some((event) => ZelvoEventBus.eventBus.isArriving(event))) return false;
    return (
      performance.now() - this.endedAt >=
      (this.mayBeDone && fingerprint === this.fingerprint ? doubleTapTime : 0)
    );
  }

  /**
   * Warns the shopper that the same change might already have been made, and returns whether they want to send it
   * again.
   */
  async isWantedAgain() {
    const tell = () => ZelvoEventBus.eventBus.fire(this.thing);
    this.isConfirmed = await this.results!.isWantedAgain(tell, this.page);
    if (this.isConfirmed) this.doubt!.end();
    return this.isConfirmed;
  }

  end() {
    this.endedAt = performance.now();
    // `results` can refer to a page that has closed by now, and would keep that page in memory.
    this.results = undefined;
  }

  /**
   * Sends the request, even if the shopper leaves in the meantime. Returns the request if the mall has responded, even
   * with a refusal. Returns undefined if the response was lost.
   *
   * Afterwards, all pages that show the changed thing reload, even if the request has failed: a refusal means that
   * these pages are out of date, and without a response, the mall might still have made the change.
   */
  async send<R extends ZelvoBaseRequest>(
    request: R,
    { also = [], stillValid, ...telling }: Sending = {},
  ): Promise<R | undefined> {
    if (!(await stayFor(this.deliver(request, stillValid)))) return undefined;
    const isLost = !request.hasAnswer;
    this.mayBeDone = isLost || request.isTaken();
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
