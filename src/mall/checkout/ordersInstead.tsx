import { Results } from '@/common/changes/Results';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';

/** What became of an order shows in the list of them, which takes the place of the page that has submitted it. */
export const ordersInstead = new Results('查看订单', (page) =>
  pageStack.replace(page, <pages.ZelvoMyOrderListPage />, { name: 'materialOrderPage' }),
);
