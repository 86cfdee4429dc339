import { Results } from '@/common/changes/Results';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';

/** Replaces the checkout page with the order list, where the shopper can see whether the order was placed. */
export const ordersInstead = new Results('查看订单', (page) =>
  pageStack.replace(page, <pages.ZelvoMyOrderListPage />, { name: 'materialOrderPage' }),
);
