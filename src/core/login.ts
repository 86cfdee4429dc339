import { OLUserTokenRefreshEvent } from './events/OLUserTokenRefreshEvent';
import { GlobalParams } from './GlobalParams';
import { ZelvoEventBus } from './ZelvoEventBus';

/** Saves the token of a new login and informs all pages. */
export function signIn(token: string) {
  GlobalParams.current!.token = token;
  ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
}

/** Signs the shopper out on this phone. No request is sent to the mall. */
export function signOut() {
  GlobalParams.current!.token = '';
  ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(false));
}

/**
 * Drops a login that the mall has refused, and informs all pages. If the shopper is now signed out, first calls
 * `askForAnother`, which can open the login page.
 */
export async function dropLogin(askForAnother?: () => void) {
  const params = GlobalParams.current!;
  const refused = params.token;
  if (await params.dropToken()) askForAnother?.();
  // No event is fired for a guest, because it would start an endless loop: the page would reload, and the mall would
  // refuse the request again.
  if (params.token !== refused) ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(!!params.token));
}
