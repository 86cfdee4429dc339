// Code for taps on the home page, loaded after the page itself.
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { type Advertisement, openAdvertisement } from '@/locallife/common/openAdvertisement';
import { pages } from '@/pages';
import { latestTap } from '@/toolkit/latestTap';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { loadUserIndex } from '../common/loadUserIndex';
import { openWallet } from '../common/openWallet';
import { loadHomeAccount } from './loadHomeAccount';
import { scanToPay } from './scanToPay';

/** Opens a banner's product, store or link. Does nothing if the mall doesn't say who the seller is. */
export const openBanner = (banner: Advertisement) =>
  openAdvertisement(banner, { quiet: true, ifSellerUnknown: 'nothing' });

/** What each tap on the account header opens. */
const places = {
  wallet: () => renewAfter(openWallet(0)),

  scanner() {
    if (HomeUserIndexRequest.mCurrentUserModel?.isMerchant) pageStack.push(<pages.StoreService />);
    else scanToPay();
  },

  rightFigure() {
    const { mCurrentUserModel: account, state } = HomeUserIndexRequest;
    const amount = state === 'known' ? HomeUserIndexRequest.amountText('consumption') : undefined;
    renewAfter(
      account?.isMerchant ? pageStack.push(<pages.BringInTheAmountPage amount={amount} />) : openWallet(2),
    );
  },
};

export type AccountPlace = keyof typeof places;

/** Opens one of `places`. Which page that is depends on the user's group, so a tap may have to wait for the account. */
export const openFromAccount = latestTap(
  async (_: AccountPlace) => {
    const { here } = pageStack;
    if (!HomeUserIndexRequest.mCurrentUserModel) await loadUserIndex();
    return here?.isOnTop && !!ZelvoBaseApp.getToken();
  },
  (isWanted, place) => isWanted && places[place](),
);

async function renewAfter({ closed }: Route) {
  await closed;
  loadHomeAccount();
}
