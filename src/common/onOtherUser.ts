import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import type { ViewState } from '@/toolkit/view';

/**
 * Runs `forget` when somebody else has signed in, or the shopper has signed out. The page must drop the last user's
 * data then, even if the new user's data can't be loaded. The event alone isn't enough, because it also fires when data
 * of the same user has changed.
 */
export function onOtherUser(page: Pick<ViewState, 'listen'>, forget: () => void) {
  let user = ZelvoBaseApp.getToken();
  page.listen(OLUserTokenRefreshEvent, () => {
    if (user === ZelvoBaseApp.getToken()) return;
    user = ZelvoBaseApp.getToken();
    forget();
  });
}

/** Drops `shown` and reloads it when somebody else has signed in. */
export const followUser = (
  page: Pick<ViewState, 'listen'>,
  shown: { reload(options: { clear: true }): unknown },
) => onOtherUser(page, () => ZelvoBaseApp.getToken() && shown.reload({ clear: true }));
