import { type Asking, askedFromHere, silently, tellFailure } from '@/common/ask';
import { onOtherUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import type { Asked } from '@/toolkit/Asked';
import { Loaded } from '@/toolkit/Loaded';
import type { ViewState } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';

/**
 * Loads the signed-in user's account and caches it in `HomeUserIndexRequest`, which notifies the views that show the
 * account.
 */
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

/** Loads the account when a page opens, and again when another user signs in. */
export function loadAccountFor(page: Pick<ViewState, 'listen'>) {
  const load = () => loadUserIndex({ quiet: true });
  onOtherUser(page, load);
  load();
}

/**
 * Keeps the account's amounts on a page up to date. After a payment or withdrawal, reloads them as soon as the page is
 * visible. Amounts that are missing or outdated are also loaded whenever one of the lists in `rows` is loaded.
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
