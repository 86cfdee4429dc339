import { OLUserTokenRefreshEvent } from './events/OLUserTokenRefreshEvent';
import { GlobalParams } from './GlobalParams';
import { ZelvoEventBus } from './ZelvoEventBus';

/** The mall has signed the shopper in; every page hears of it. */
export function signIn(token: string) {
  GlobalParams.current!.token = token;
  ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
}

/** Forgets the login, here and in the protected store. The mall isn't asked. */
export function signOut() {
  GlobalParams.current!.token = '';
  ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(false));
}

/** Drops a login that the mall has refused. `askForAnother` runs before the pages are told. */
export async function dropLogin(askForAnother?: () => void) {
  const params = GlobalParams.current!;
  const refused = params.token;
  if (await params.dropToken()) askForAnother?.();
  // Telling guests would make their pages reload, be refused and tell them again.
  if (params.token !== refused) ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(!!params.token));
}
