import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { GlobalParams } from '@/core/GlobalParams';
import type { Asked } from '@/toolkit/Asked';
import type { ViewState } from '@/toolkit/view';

/** Runs `askAgain` once the view is seen, if somebody has signed in since `shown` was last asked for. */
export function followLogin(view: ViewState, shown: Asked<string>, askAgain: () => unknown) {
  const check = () => {
    const { token, signedInAt = 0 } = GlobalParams.current ?? {};
    if (token && shown.askedAt < signedInAt && shown.state !== 'idle') askAgain();
  };
  // Not immediately: the page may ask by itself, or be built anew after a login on the app's own page.
  view.listenWhenSeen(OLUserTokenRefreshEvent, () => view.after(0, check));
  // The page may have asked long before this view was built, as for the list of another tab.
  check();
}
