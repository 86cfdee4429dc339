import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import type { ViewState } from '@/toolkit/view';

/**
 * Runs `forget` when somebody else has signed in, or nobody is any more: what a page shows of the last user goes, whether
 * or not that of the next one can be had. The event alone also tells of news about the same user.
 */
export function onOtherUser(page: Pick<ViewState, 'listen'>, forget: () => void) {
  let user = ZelvoBaseApp.getToken();
  page.listen(OLUserTokenRefreshEvent, () => {
    if (user === ZelvoBaseApp.getToken()) return;
    user = ZelvoBaseApp.getToken();
    forget();
  });
}

/** What is `shown` belongs to the user: the next one who signs in gets his own. */
export const followUser = (
  page: Pick<ViewState, 'listen'>,
  shown: { reload(options: { clear: true }): unknown },
) => onOtherUser(page, () => ZelvoBaseApp.getToken() && shown.reload({ clear: true }));
