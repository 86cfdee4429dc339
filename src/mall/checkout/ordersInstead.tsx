import { Results } from '@/common/changes/Results';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import type { ViewState } from '@/toolkit/view';

/** What became of an order shows in the list of them, which takes the place of the page that has submitted it. */
export const ordersInstead = (page: Pick<ViewState, 'route'>) =>
  new Results('查看订单', () =>
    pageStack.replace(page.route, <pages.ZelvoMyOrderListPage />, { name: 'materialOrderPage' }),
  );
