import { Results } from '@/common/changes/Results';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';

/**
 * Returns the account page. `currentTab` selects the records to show first: 0 for allowances such as a holiday bonus,
 * 1 for other money received, 2 for money spent.
 */
function wallet(currentTab: number) {
  const isStore = HomeUserIndexRequest.mCurrentUserModel?.isMerchant ?? false;
  return <pages.MyAccountPage currentTab={currentTab} isStore={isStore} />;
}

export const openWallet = (currentTab: number) => pageStack.push(wallet(currentTab));

/**
 * Leads the shopper to their spending records if the response to a payment was lost. The records show whether the
 * payment went through.
 */
export const spendingRecords = new Results('查看记录', (form) => pageStack.replace(form, wallet(2)));
