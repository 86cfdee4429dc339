import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { GlobalParams } from '@/core/GlobalParams';
import type { Asked } from '@/toolkit/Asked';
import type { ViewState } from '@/toolkit/view';

/**
 * Runs `askAgain` if somebody has signed in since `shown` was last loaded. If the page is covered, `askAgain` runs once
 * the page is visible again.
 */
export function followLogin(view: ViewState, shown: Asked<string>, askAgain: () => unknown) {
  const check = () => {
    const { token, signedInAt = 0 } = GlobalParams.current ?? {};
    if (token && shown.askedAt < signedInAt && shown.state !== 'idle') askAgain();
  };
  // After a login, the page might reload `shown` itself, or be replaced by a new page. So wait a moment before
  // checking.
  view.listenWhenSeen(OLUserTokenRefreshEvent, () => view.after(0, check));
  // The login might have changed before this view was created, for example while another tab was open.
  check();
}
