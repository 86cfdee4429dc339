import { Results } from '@/common/changes/Results';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';

/** Returns the page of the account, with these records first: 0 granted, 1 received, 2 spent. */
function wallet(currentTab: number) {
  const isStore = HomeUserIndexRequest.mCurrentUserModel?.isMerchant ?? false;
  return <pages.MyAccountPage currentTab={currentTab} isStore={isStore} />;
}

export const openWallet = (currentTab: number) => pageStack.push(wallet(currentTab));

/** After a lost answer: leads to the records that show whether the payment went through. */
export const spendingRecords = new Results('查看记录', (form) => pageStack.replace(form, wallet(2)));
