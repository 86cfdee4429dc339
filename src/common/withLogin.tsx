import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import type { Transition } from '@/toolkit/transitions';

/**
 * For what only a signed-in shopper can do: `withLogin(() => pageStack.push(…))`. Without a login the login page opens
 * instead, and nothing follows it: the shopper taps again.
 */
export function withLogin(action: () => void, transition: Transition = 'rise') {
  if (ZelvoBaseApp.getToken()) action();
  else openLogin(transition);
}

export const openLogin = (transition: Transition = 'rise') =>
  pageStack.push(<pages.LoginPage />, { transition });
