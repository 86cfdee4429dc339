import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { pages } from '@/pages';
import { pageStack, type Route } from '@/toolkit/pageStack';
import type { Transition } from '@/toolkit/transitions';

/**
 * For what only a signed-in shopper can do: `withLogin(() => pageStack.push(…))`. Without a login the login page opens
 * instead, and nothing follows it: the shopper taps again.
 */
export function withLogin(action: () => void, transition: Transition = 'rise') {
  if (ZelvoBaseApp.getToken()) action();
  else openLogin(transition);
}

let login: Route | undefined;

/** Opens the login page, unless it is open already or the shopper is leaving the module. */
export function openLogin(transition: Transition = 'rise') {
  if (!login?.isOpen && pageStack.top?.isWanted) login = pageStack.push(<pages.LoginPage />, { transition });
}

/** Settles once no login page is open. */
export const loginClosed = async () => void (login?.isOpen && (await login.closed));
