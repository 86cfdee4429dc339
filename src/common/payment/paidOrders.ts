import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import type { Id } from '@/models/json';
import type { Asked } from '@/toolkit/Asked';
import type { ViewState } from '@/toolkit/view';

/** So often (ms) a page asks whether the mall knows of a payment. */
const pause = 2000;
/** And so long after the app's report. */
const patience = 30_000;

/** The orders that WeChat has been paid for, as the app reports, and when. The mall hears of it a little later. */
const paid = new Map<string, number>();

const orderIn = (thing: object) => (thing instanceof OrderListRefreshEvent && thing.orderId) || undefined;

export function setPaid(thing: object) {
  const order = orderIn(thing);
  if (order) paid.set(String(order), performance.now());
}

/** Whether it is an order that nobody has to pay any more, whatever the mall says of it. */
export const isPaid = (thing: object) => paid.has(String(orderIn(thing)));

interface Order {
  order_id?: Id;
  pay_status?: string;
}

/** Until the mall knows of a payment, what is `shown` is asked for again, unseen. `orders` gives those in it. */
export function awaitPayments(
  page: Pick<ViewState, 'own' | 'after' | 'whenSeen'>,
  shown: Asked<string>,
  orders: () => Order[],
) {
  const isAwaited = ({ order_id, pay_status }: Order) =>
    pay_status !== '已付款' && performance.now() < (paid.get(String(order_id)) ?? -patience) + patience;
  let stop = () => {};
  page.own(
    shown.listen(() => {
      stop();
      if (shown.state === 'loading' || !orders().some(isAwaited)) return;
      stop = page.after(pause, () => page.whenSeen(() => shown.refresh({ silent: true })));
    }),
  );
}
