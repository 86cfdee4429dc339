import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';

/** Opens the wallet with these records first: 0 granted, 1 received, 2 spent. */
export function openWallet(currentTab: number) {
  const isStore = HomeUserIndexRequest.mCurrentUserModel?.isMerchant ?? false;
  return pageStack.push(<pages.MyAccountPage currentTab={currentTab} isStore={isStore} />);
}
