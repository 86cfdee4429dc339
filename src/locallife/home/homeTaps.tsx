// The code for taps on the home page. It is loaded later than the page itself.
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { type Advertisement, openAdvertisement } from '@/locallife/common/openAdvertisement';
import { pages } from '@/pages';
import { latestTap } from '@/toolkit/latestTap';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { loadUserIndex } from '../common/loadUserIndex';
import { openWallet } from '../common/openWallet';
import { loadHomeAccount } from './loadHomeAccount';
import { scanToPay } from './scanToPay';

/** Opens the link or page that a banner leads to. Does nothing if the seller is unknown. */
export const openBanner = (banner: Advertisement) =>
  openAdvertisement(banner, { quiet: true, ifSellerUnknown: 'nothing' });

/** The tap handlers of the account header. */
const places = {
  wallet: () => reloadAfter(openWallet(0)),

  scanner() {
    if (HomeUserIndexRequest.mCurrentUserModel?.isMerchant) pageStack.push(<pages.StoreService />);
    else scanToPay();
  },

  rightFigure() {
    const { mCurrentUserModel: account, state } = HomeUserIndexRequest;
    const amount = state === 'known' ? HomeUserIndexRequest.amountText('consumption') : undefined;
    reloadAfter(
      account?.isMerchant ? pageStack.push(<pages.BringInTheAmountPage amount={amount} />) : openWallet(2),
    );
  },
};

export type AccountPlace = keyof typeof places;

/**
 * Runs one of the handlers in `places`. Loads the account first if it is missing, because the user's group determines
 * which page opens.
 */
export const openFromAccount = latestTap(
  async (_: AccountPlace) => {
    const { here } = pageStack;
    if (!HomeUserIndexRequest.mCurrentUserModel) await loadUserIndex();
    return here?.isOnTop && !!ZelvoBaseApp.getToken();
  },
  (isWanted, place) => isWanted && places[place](),
);

async function reloadAfter({ closed }: Route) {
  await closed;
  loadHomeAccount();
}
