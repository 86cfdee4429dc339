import { pages } from '@/pages';
import { pageStack, type Route } from '@/toolkit/pageStack';
import type { Transition } from '@/toolkit/transitions';
import { ZelvoBaseApp } from './ZelvoBaseApp';

/**
 * Runs `action` if the shopper is signed in: `withLogin(() => pageStack.push(…))`. For a guest, the login page opens
 * instead. After signing in, the guest has to tap again.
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

/** Waits until the login page has closed, if it is open. */
export const loginClosed = async () => void (login?.isOpen && (await login.closed));
