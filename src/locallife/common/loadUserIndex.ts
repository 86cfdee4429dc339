import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { type Asking, askedFromHere, silently, tellFailure } from '@/common/ask';
import { onOtherUser } from '@/common/onOtherUser';
import type { Asked } from '@/toolkit/Asked';
import { Loaded } from '@/toolkit/Loaded';
import type { ViewState } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';

/** Asks for the signed-in user's account. What shows it follows `HomeUserIndexRequest.listen`. */
export async function loadUserIndex({ quiet, ...telling }: Asking = {}) {
  if (!ZelvoBaseApp.getToken()) return undefined;
  const request = new HomeUserIndexRequest();
  const stillAsked = askedFromHere();
  await (quiet ? request.handle() : ZelvoBaseApp.whileLoading(request.handle()));
  const account = request.getDataInfo();
  if (!account && request.isOfPresentUser && stillAsked())
    tellFailure(request, { toast: 'error', ...telling });
  return account;
}

/** Loads the account for a page that opens with it, and again for the next user who signs in there. */
export function loadAccountFor(page: Pick<ViewState, 'listen'>) {
  const load = () => loadUserIndex({ quiet: true });
  onOtherUser(page, load);
  load();
}

/**
 * For a page that shows sums of the account. Once money has moved, they are asked for anew when it is seen; until they
 * are known, also whenever `rows` are.
 */
export function followAccount(
  page: Pick<ViewState, 'own' | 'redrawWith' | 'whenSeen'>,
  rows: Asked<string>[] = [],
) {
  const account = new Loaded(() => loadUserIndex(silently));
  page.redrawWith(HomeUserIndexRequest);
  page.own(
    HomeUserIndexRequest.listen(() => {
      if (HomeUserIndexRequest.state === 'moved') page.whenSeen(() => account.reload());
    }),
  );
  const comeAlong = ({ state }: Asked<string>) => {
    const isMissing = HomeUserIndexRequest.state !== 'known' && account.state !== 'loading';
    if (state === 'loading' && isMissing) account.reload();
  };
  for (const one of rows) page.own(one.listen(() => comeAlong(one)));
}
