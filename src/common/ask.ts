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
  /** Error text for the toast; by default, the mall's own message. With null, a failure shows no toast. */
  failure?: string | null;
  /**
   * Whether an expired login opens the login page. By default it does, unless `failure` is null. Pages that guests can
   * use set it to false.
   */
  opensLogin?: boolean;
}

export interface Asking extends Telling {
  /** True if the request shows no loading layer. */
  quiet?: boolean;
  /**
   * The event that names what the request is about (see `change`). If the mall refuses, all pages that follow it
   * reload.
   */
  thing?: object;
}

/** Options for requests in the background: no loading layer, and no toast after a failure. */
export const silently = { quiet: true, failure: null };

/** Creates a request that needs no class of its own: `call('user/address/delete', { id })`. */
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
 * Sends a request and returns it if it succeeds: `if (await ask('balance/checked/password', { password })) …`. After a
 * failure, returns undefined and shows a toast, unless the shopper has moved on to another page.
 */
export const ask = (endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => (request.isSuccess() ? request : undefined), options);

/** Loads one record. Handles a failure as `ask` does. */
export const askFor = <T>(model: ModelOf<T>, endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => request.answer(model), options);

/** Loads a list of records that isn't paged. Handles a failure as `ask` does. */
export const askForList = <T>(model: ModelOf<T>, endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => request.answerList(model), options);

/**
 * Sends a request that has a class of its own. `reading` returns what the caller needs from the answer, or undefined
 * after a failure, which is handled as in `ask`.
 */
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

/** Returns a function that tells later whether the current page, tab or dialog is still visible. */
export function askedFromHere() {
  const page = pageStack.here;
  return () => !page || page.isSeen;
}

/**
 * Shows a toast that says why a request failed, or nothing if `failure` is null. If the login has expired, the toast
 * says that instead, and the login page opens, unless `opensLogin` is false.
 */
export function tellFailure(
  request: Pick<ZelvoBaseRequest, 'getErrInfo' | 'isLoginExpired' | 'isOfPresentUser'>,
  { toast = 'normal', failure, opensLogin = failure !== null }: Telling,
) {
  const { isLoginExpired, isOfPresentUser } = request;
  const openLoginPage = isLoginExpired && opensLogin ? openLogin : undefined;
  if (isLoginExpired && isOfPresentUser) dropLogin(openLoginPage);
  // Another request, perhaps a silent one, has dropped the login already.
  else if (!ZelvoBaseApp.getToken()) openLoginPage?.();
  if (failure === null && !openLoginPage) return;
  ZelvoBaseApp.showAndDismiss(toast, (!isLoginExpired && failure) || request.getErrInfo());
}

/**
 * Shows a toast after a lost answer. Call it right after firing `thing`. If a visible page reloads because of that
 * event, the toast refers the shopper to the new content. Otherwise it reports a failure like any other.
 */
export async function tellLostAnswer(thing: object, request: ZelvoBaseRequest, telling: Telling) {
  const { eventBus } = ZelvoEventBus;
  // After this, only listeners that are loading data are still busy with the event.
  await new Promise((resolve) => setTimeout(resolve));
  if (!eventBus.isArriving(thing)) tellFailure(request, telling);
  else if (telling.failure !== null) ZelvoBaseApp.showAndDismiss('normal', '网络异常，请以更新后的内容为准');
}
