import type { Results } from '@/common/changes/things';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import type { ViewState } from '@/toolkit/view';

/** What became of an order shows in the list of them, which takes the place of the page that has submitted it. */
export const ordersInstead = (page: Pick<ViewState, 'route'>): Results => ({
  label: '查看订单',
  open: () => pageStack.replace(page.route, <pages.ZelvoMyOrderListPage />, { name: 'materialOrderPage' }),
});
