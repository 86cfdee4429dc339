// What taps on the home page need and its start doesn't.
import { type Advertisement, openAdvertisement } from '@/locallife/common/openAdvertisement';
import { pages } from '@/pages';
import { latestWish } from '@/toolkit/latestWish';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { loadUserIndex } from '../common/loadUserIndex';
import { openWallet } from '../common/openWallet';
import { scanToPay } from './scanToPay';

/** A banner whose place the mall doesn't name opens nothing. */
export const openBanner = (banner: Advertisement) =>
  openAdvertisement(banner, { quiet: true, unsaid: 'nothing' });

/** What the account card leads to. */
const places = {
  wallet: () => renewAfter(openWallet(0)),

  scanner() {
    if (HomeUserIndexRequest.mCurrentUserModel?.isMerchant) pageStack.push(<pages.StoreService />);
    else scanToPay();
  },

  rightFigure() {
    const pending = () => <pages.BringInTheAmountPage amount={HomeUserIndexRequest.sum('consumption')} />;
    renewAfter(
      HomeUserIndexRequest.mCurrentUserModel?.isMerchant ? pageStack.push(pending()) : openWallet(2),
    );
  },
};

export type AccountPlace = keyof typeof places;

/** What opens depends on the user's group: a tap that is quicker than the account waits for it. */
export const openFromAccount = latestWish(
  async (_: AccountPlace) => {
    const { here } = pageStack;
    if (!HomeUserIndexRequest.mCurrentUserModel) await loadUserIndex();
    return here?.isOnTop;
  },
  (isWanted, place) => isWanted && places[place](),
);

async function renewAfter({ closed }: Route) {
  await closed;
  loadUserIndex();
}
