import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { dropLogin } from '@/core/login';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import type { JsonObject } from '@/models/json';
import type { ModelOf } from '@/models/record';
import { pageStack } from '@/toolkit/pageStack';
import { openLogin } from './withLogin';
import { type ToastType, ZelvoBaseApp } from './ZelvoBaseApp';

export interface Telling {
  toast?: ToastType;
  /**
   * The text of the toast after a failure. By default, this is the mall's own message. If it is null, no toast appears.
   */
  failure?: string | null;
  /**
   * Whether the login page opens if the login has expired. By default it does, unless `failure` is null. Set this to
   * false on pages that guests can use.
   */
  opensLogin?: boolean;
}

export interface Asking extends Telling {
  /** True if the loading layer isn't shown during the request. */
  quiet?: boolean;
  /**
   * The event that identifies what the request is about (see `change`). If the mall refuses the request, all pages that
   * follow this event reload.
   */
  thing?: object;
}

/** Options for requests in the background: no loading layer, and no toast after a failure. */
export const silently = { quiet: true, failure: null };

/**
 * Options for requests whose failure needs no toast, because the page shows it. There is no loading layer either. Unlike
 * with `silently`, an expired login opens the login page.
 */
export const withoutToast = { ...silently, opensLogin: true };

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
 * Sends a request, and returns the request if it succeeds. After a failure, returns undefined and shows a toast. There
 * is no toast if the shopper has moved on to another page.
 *
 * `if (await ask('balance/checked/password', { password })) …`
 */
export const ask = (endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => (request.isSuccess() ? request : undefined), options);

/** Loads one record. Failures are handled as in `ask`. */
export const askFor = <T>(model: ModelOf<T>, endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => request.answer(model), options);

/** Loads a list of records that the mall sends as a whole, without paging. Failures are handled as in `ask`. */
export const askForList = <T>(model: ModelOf<T>, endpoint: string, data?: JsonObject, options?: Asking) =>
  askBy(call(endpoint, data), (request) => request.answerList(model), options);

/**
 * Sends a request that has a class of its own. `reading` returns what the caller needs from the response, or undefined
 * if the request has failed. Failures are handled as in `ask`.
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

/** Remembers the current page, tab or dialog, and returns a function that checks whether it is still visible. */
export function askedFromHere() {
  const page = pageStack.here;
  return () => !page || page.isSeen;
}

/** Shows a toast that says why a request has failed. If the login has expired, also opens the login page. */
export function tellFailure(
  request: Pick<ZelvoBaseRequest, 'getErrInfo' | 'isLoginExpired' | 'isOfPresentUser'>,
  { toast = 'normal', failure, opensLogin = failure !== null }: Telling,
) {
  const { isLoginExpired, isOfPresentUser } = request;
  const openLoginPage = isLoginExpired && opensLogin ? openLogin : undefined;
  if (isLoginExpired && isOfPresentUser) dropLogin(openLoginPage);
  // Another request has already dropped the expired login, so only the login page has to be opened.
  else if (!ZelvoBaseApp.getToken()) openLoginPage?.();
  if (failure === null && !openLoginPage) return;
  ZelvoBaseApp.showAndDismiss(toast, (!isLoginExpired && failure) || request.getErrInfo());
}

/**
 * Shows the toast for a change whose response was lost. Call this function right after firing the event `thing`. If a
 * visible page reloads because of this event, the toast tells the shopper to rely on the new content. If no page
 * reloads, the toast reports a failure.
 */
export async function tellLostAnswer(thing: object, request: ZelvoBaseRequest, telling: Telling) {
  const { eventBus } = ZelvoEventBus;
  // All listeners of the event run during this wait. Those that are still busy afterwards are loading data.
  await new Promise((resolve) => setTimeout(resolve));
  if (!eventBus.isArriving(thing)) tellFailure(request, telling);
  else if (telling.failure !== null) ZelvoBaseApp.showAndDismiss('normal', '网络异常，请以刷新后的页面为准');
}
