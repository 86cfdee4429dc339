import { OLUserTokenRefreshEvent } from './events/OLUserTokenRefreshEvent';
import { GlobalParams } from './GlobalParams';
import { ZelvoEventBus } from './ZelvoEventBus';

/** Saves the token of a new login and informs all pages. */
export function signIn(token: string) {
  GlobalParams.current!.token = token;
  ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
}

/** Deletes the login from the module and the protected store, without a request to the mall. */
export function signOut() {
  GlobalParams.current!.token = '';
  ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(false));
}

/**
 * Drops a login that the mall has refused. If that signs the shopper out, `askForAnother` runs before the pages
 * are informed.
 */
export async function dropLogin(askForAnother?: () => void) {
  const params = GlobalParams.current!;
  const refused = params.token;
  if (await params.dropToken()) askForAnother?.();
  // No event for a guest: the page would reload, be refused again, and fire the next event.
  if (params.token !== refused) ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(!!params.token));
}
