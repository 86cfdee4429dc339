import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import type { ViewState } from '@/toolkit/view';
import { ZelvoBaseApp } from './ZelvoBaseApp';

/**
 * Runs `forget` when somebody else has signed in, or the shopper has signed out. `forget` must drop the previous user's
 * data, even if the new user's data can't be loaded. `OLUserTokenRefreshEvent` alone isn't enough for this, because it
 * also fires when the same user's data has changed.
 */
export function onOtherUser(page: Pick<ViewState, 'listen'>, forget: () => void) {
  let user = ZelvoBaseApp.getToken();
  page.listen(OLUserTokenRefreshEvent, () => {
    if (user === ZelvoBaseApp.getToken()) return;
    user = ZelvoBaseApp.getToken();
    forget();
  });
}

/** Drops the data in `shown` and reloads it when somebody else has signed in. */
export const followUser = (
  page: Pick<ViewState, 'listen'>,
  shown: { reload(options: { clear: true }): unknown },
) => onOtherUser(page, () => ZelvoBaseApp.getToken() && shown.reload({ clear: true }));
