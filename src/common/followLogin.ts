import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { GlobalParams } from '@/core/GlobalParams';
import type { Asked } from '@/toolkit/Asked';
import type { ViewState } from '@/toolkit/view';

/**
 * Runs `askAgain` if somebody has signed in since `shown` was last loaded. A covered page waits until it is visible
 * again.
 */
export function followLogin(view: ViewState, shown: Asked<string>, askAgain: () => unknown) {
  const check = () => {
    const { token, signedInAt = 0 } = GlobalParams.current ?? {};
    if (token && shown.askedAt < signedInAt && shown.state !== 'idle') askAgain();
  };
  // Waits a moment, because the page may reload by itself, or be rebuilt after a login on the app's own page.
  view.listenWhenSeen(OLUserTokenRefreshEvent, () => view.after(0, check));
  // The login may have changed before this view was created, for example while another tab was open.
  check();
}
