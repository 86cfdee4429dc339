import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { type ToastType, ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { dropLogin } from '@/core/login';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import type { JsonObject } from '@/models/json';
import type { ModelOf } from '@/models/record';
import { pageStack } from '@/toolkit/pageStack';
import { openLogin } from './withLogin';

export interface Telling {
  toast?: ToastType;
  /** What is told after a failure; unless given, the mall's own words. Null: nothing. */
  failure?: string | null;
  /** Whether an expired login opens the login page; by default, if the failure is told. Pages open to guests set it to false. */
  opensLogin?: boolean;
}

export interface Asking extends Telling {
  /** Without the loading layer. */
  quiet?: boolean;
  /** What it is about, as an event (see `change`): who shows it asks for it anew when the mall has refused. */
  thing?: object;
}

/** Nobody learns that it is asked, nor that it fails: what doesn't come is missing. */
export const silently = { quiet: true, failure: null };

/** A call that no other place makes, and that needs no class of its own: `call('user/address/delete', { id })`. */
export const call = (endpoint: string, data: JsonObject = {}): ZelvoBaseRequest => new Call(endpoint, data);

class Call extends ZelvoBaseRequest {
  constructor(
    public endpoint: string,
    data: JsonObject,
  ) {
    super(data);
  }
}

/**
 * Asks the mall something that is no record: `if (await ask('balance/checked/password', { password })) …`. The request
 * comes back after a success. A failure is told where it was asked, not over the next page, and gives nothing.
 */
export const ask = (endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => (request.isSuccess() ? request : undefined), options);

/** Likewise for one record. */
export const askFor = <T>(model: ModelOf<T>, endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => request.answer(model), options);

/** And for a list of records that comes whole. */
export const askForList = <T>(model: ModelOf<T>, endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => request.answerList(model), options);

/** And by a request that has a class: `reading` gives what is wanted of its answer, or nothing after a failure. */
export async function askBy<R extends ZelvoBaseRequest<object>, T>(
  request: R,
  reading: (request: R) => T | undefined,
  options: Asking = {},
): Promise<T | undefined> {
  const stillAsked = askedFromHere();
  await (options.quiet ? request.handle() : ZelvoBaseApp.whileLoading(request.handle()));
  const answer = reading(request);
  if (!answer && options.thing && request.hasAnswer) ZelvoEventBus.eventBus.fire(options.thing);
  if (!answer && stillAsked()) tellFailure(request, options);
  return answer;
}

/** Tells later whether the page, tab or dialog where this is asked is still seen. */
export function askedFromHere() {
  const page = pageStack.here;
  return () => !page || page.isSeen;
}

/**
 * Tells the shopper why a request failed; nothing if `failure` is null. For an expired login it says so in place of
 * `failure`, and opens the login page.
 */
export function tellFailure(
  request: Pick<ZelvoBaseRequest, 'getErrInfo' | 'isLoginExpired' | 'isOfPresentUser'>,
  { toast = 'normal', failure, opensLogin = failure !== null }: Telling,
) {
  const { isLoginExpired, isOfPresentUser } = request;
  const askForAnother = isLoginExpired && opensLogin ? openLogin : undefined;
  if (isLoginExpired && isOfPresentUser) dropLogin(askForAnother);
  // Another request, perhaps a silent one, has dropped the login already.
  else if (!ZelvoBaseApp.getToken()) askForAnother?.();
  if (failure === null && !askForAnother) return;
  ZelvoBaseApp.showAndDismiss(toast, (!isLoginExpired && failure) || request.getErrInfo());
}

/**
 * Comes after the event that has all who show the `thing` ask for it anew. If one of them is seen, it will show what became
 * of it. Otherwise a lost answer is a failure like any other.
 */
export async function tellLostAnswer(thing: object, request: ZelvoBaseRequest, telling: Telling) {
  const { eventBus } = ZelvoEventBus;
  // By then, whoever is still busy with the event waits for the mall.
  await new Promise((resolve) => setTimeout(resolve));
  if (!eventBus.isArriving(thing)) tellFailure(request, telling);
  else if (telling.failure !== null) ZelvoBaseApp.showAndDismiss('normal', '网络异常，请以更新后的内容为准');
}
