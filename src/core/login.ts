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

/** The mall has refused the login that is in force. */
export async function dropLogin() {
  const params = GlobalParams.current!;
  await params.dropToken();
  ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(!!params.token));
}
