import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import type { Id } from '@/models/json';
import type { PagedList } from '@/toolkit/PagedList';
import type { ViewState } from '@/toolkit/view';

/** So often (ms) who shows an order asks whether the mall knows of its payment. */
export const pause = 2000;
/** And so long after the app's report. */
export const patience = 30_000;

/** The orders that WeChat has been paid for, as the app reports, and when. The mall hears of it a little later. */
const paid = new Map<string, number>();

const orderIn = (thing: object) => (thing instanceof OrderListRefreshEvent && thing.orderId) || undefined;

export function setPaid(thing: object) {
  const order = orderIn(thing);
  if (order) paid.set(String(order), performance.now());
}

/** Whether it is an order that nobody has to pay any more, whatever the mall says of it. */
export const isPaid = (thing: object) => paid.has(String(orderIn(thing)));

/** Until the mall knows of a payment, the list asks again, unseen. */
export function awaitPayments<T extends { order_id?: Id; pay_status?: string }>(
  page: Pick<ViewState, 'own' | 'after' | 'whenSeen'>,
  orders: PagedList<T>,
) {
  const isAwaited = ({ order_id, pay_status }: T) =>
    pay_status !== '已付款' && performance.now() < (paid.get(String(order_id)) ?? -patience) + patience;
  let stop = () => {};
  page.own(
    orders.listen(() => {
      stop();
      if (orders.state === 'loading' || !orders.items.some(isAwaited)) return;
      stop = page.after(pause, () => page.whenSeen(() => orders.refresh({ silent: true })));
    }),
  );
}
