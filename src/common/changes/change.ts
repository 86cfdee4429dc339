import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { stayFor } from '@/core/toSend';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { isSameEvent } from '@/toolkit/EventBus';
import { pageStack } from '@/toolkit/pageStack';
import { doubleTapTime, repeatedTaps } from '@/toolkit/taps';
import { type Asking, type Telling, tellFailure, tellLostAnswer } from '../ask';
import { Doubt } from './Doubt';
import type { Results } from './Results';

export interface Sending extends Telling {
  /** Events of other things that the request changes too, such as the shopper's balance. */
  also?: object[];
  /**
   * Checks right before the request is sent that what the shopper has agreed to is still up to date. If not, it shows a
   * toast itself and returns false, and nothing is sent.
   */
  stillValid?: () => Promise<boolean>;
}

interface Repeated {
  /**
   * Needed if sending the request again could make the change twice. If no answer came, it leads the shopper to the
   * outcome.
   */
  results?: Results;
  /**
   * True if a duplicate costs nothing and can be undone. Then the shopper can send the same again without being asked.
   */
  isHarmless?: boolean;
}

interface Changing extends Sending, Repeated, Pick<Asking, 'quiet'> {
  /**
   * Asks the shopper for confirmation first, for example with `showAlert({ … }).closed`. Nothing is sent if the result
   * is falsy.
   */
  question?: () => Promise<unknown>;
  /** True if taps go through the loading layer, so that the shopper can go on with the next item on the page. */
  letsTaps?: boolean;
}

/**
 * Sends a change that must be made only once: cancelling an order, binding a card, shipping a parcel. Returns the
 * request after a success. After a failure, informs the shopper and returns undefined. `thing` is the event that
 * announces the change. Equal events name the same thing, even if different pages create them:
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

/** The latest change of each thing. */
let changes: Change[] = [];

/** Shows "please wait" after a tap that is refused, so that the shopper knows it was noticed. */
export const tellToWait = () => ZelvoBaseApp.showAndDismiss('normal', '正在处理，请稍候');

/** Returns whether a change of this thing is in progress. */
export const isChanging = (thing: object) =>
  changes.some((one) => one.isUnderWay && isSameEvent(one.thing, thing));

/**
 * Returns whether the event was fired because the mall has refused a change. Pages that would close after the change
 * stay open then.
 */
export const isRefusal = (event: object) =>
  changes.some(({ mayBeDone, news }) => !mayBeDone && news.includes(event));

const doubtAbout = (thing: object, { label }: Results) =>
  new Doubt(ZelvoBaseApp.getToken(), label, Object.values(thing));

/** Notes that a page has shown the outcome of the last submission, so that the next one is sent without a question. */
export const settle = (thing: object, results: Results) => doubtAbout(thing, results).end();

interface Once extends Repeated {
  /** Called instead of `action` if another page has already started the same change, as soon as that has ended. */
  joined?: (first: Change) => void;
}

/**
 * Runs `action` after a tap. If an earlier change of the same thing isn't over yet, `action` doesn't run: the same
 * change isn't sent again, and a different one is refused with "please wait". `fingerprint` is the text by which changes are
 * compared, such as the endpoint with its parameters.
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
 * Handles a tap while an earlier change (`first`) isn't over yet. If another page has started the same change, waits
 * for it and returns its result.
 */
async function join<T>(first: Change, next: Change, joined: Once['joined']): Promise<T | undefined> {
  if (first.fingerprint !== next.fingerprint) tellToWait();
  // Shows the loading layer again, in case the shopper has tapped it away.
  else if (first.page === next.page) repeatedTaps.value++;
  else {
    const result = await ZelvoBaseApp.whileLoading(first.result);
    joined?.(first);
    return result as T;
  }
  return undefined;
}

/** A change that must be made only once, from the tap until its result is on the screen. */
export class Change {
  /** Settles when the action has ended, even if it failed. */
  result!: Promise<unknown>;
  /** True if the mall has made the change, or may have made it because no answer came. */
  mayBeDone = false;
  /** The events that announce the change. */
  news: object[] = [];
  private endedAt = Number.POSITIVE_INFINITY;
  readonly page = pageStack.topPage.value!;
  private token = ZelvoBaseApp.getToken();
  private results?: Results;
  /** Remembers whether the same change was sent before and no answer came. */
  readonly doubt?: Doubt;
  /** True once the shopper has agreed to send the same change again. Then they aren't asked the `question` too. */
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
   * Returns false if a tap with this wish must not start another change: this one is still in progress, pages are still
   * loading its result, or the tap is the second of a double tap.
   */
  isOver(fingerprint: string) {
    if (this.mayBeDone && this.news.some((event) => ZelvoEventBus.eventBus.isArriving(event))) return false;
    return (
      performance.now() - this.endedAt >=
      (this.mayBeDone && fingerprint === this.fingerprint ? doubleTapTime : 0)
    );
  }

  /** Asks the shopper whether to send the change again, although an earlier one may have succeeded. */
  async isWantedAgain() {
    const tell = () => ZelvoEventBus.eventBus.fire(this.thing);
    this.isConfirmed = await this.results!.isWantedAgain(tell, this.page);
    if (this.isConfirmed) this.doubt!.end();
    return this.isConfirmed;
  }

  end() {
    this.endedAt = performance.now();
    // Avoids a memory leak: the results refer to the page, which may be closed by now.
    this.results = undefined;
  }

  /**
   * Sends the request, even if the shopper leaves in the meantime. Returns it once the mall has answered, even with a
   * refusal; returns undefined if no answer came. In both cases, all pages that follow the thing reload it: after a
   * refusal they are out of date, and without an answer the mall may have made the change or not.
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
