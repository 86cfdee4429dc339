import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { loadUserIndex } from './loadUserIndex';

/** Opens the wallet with these records first: 0 granted, 1 received, 2 spent. */
export function openWallet(currentTab: number) {
  const isStore = HomeUserIndexRequest.mCurrentUserModel?.isMerchant ?? false;
  return pageStack.push(<pages.MyAccountPage currentTab={currentTab} isStore={isStore} />);
}

/** Shows what became of a payment or a withdrawal whose answer got lost. */
export const spendingRecords = {
  label: '查看记录',
  open() {
    loadUserIndex({ quiet: true });
    openWallet(2);
  },
};
