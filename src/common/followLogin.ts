import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { Asked } from '@/toolkit/Asked';
import type { ViewState } from '@/toolkit/view';

Asked.user = () => ZelvoBaseApp.getToken();

/** Runs `askAgain` once the view is seen, if somebody has signed in since `shown` was last asked for. */
export function followLogin(view: ViewState, shown: Asked<string>, askAgain: () => unknown) {
  const isOutdated = () => {
    const user = ZelvoBaseApp.getToken();
    return !!user && user !== shown.askedBy && shown.state !== 'idle';
  };
  // Not at once: a start that finds a newer login builds the page anew, and this view is gone by then.
  view.listenWhenSeen(OLUserTokenRefreshEvent, () => isOutdated() && view.after(0, askAgain));
  // The page may have asked long before this view was built, as for the list of another tab.
  if (isOutdated()) askAgain();
}
