import { Results } from '@/common/changes/Results';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';

/** Leads to the order list, which shows the outcome of a submitted order and replaces the page that submitted it. */
export const ordersInstead = new Results('查看订单', (page) =>
  pageStack.replace(page, <pages.ZelvoMyOrderListPage />, { name: 'materialOrderPage' }),
);
