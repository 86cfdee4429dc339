import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import type { Id } from '@/models/json';
import { preferences } from '@/platform/preferences';
import type { Asked } from '@/toolkit/Asked';
import { Listenable } from '@/toolkit/Notifier';
import type { ViewState } from '@/toolkit/view';

/** Interval (ms) at which a page reloads until the mall has confirmed a payment. */
const pollingInterval = 2000;
/** Time (ms) for which pages keep reloading after the app has reported a payment. */
const pollingTime = 30_000;

/** Time (ms) for which the phone remembers a payment, in case the app restarts the module. */
const rememberedFor = 600_000;
const storageKey = 'paidOrders';

/**
 * The ids of the orders that were paid with WeChat, each with the time (ms) when the app reported the payment. The mall
 * confirms a payment a little later.
 */
const paid = new Map<string, number>();
for (const entry of preferences.read(storageKey)) {
  const [order = '', time] = entry.split(' ');
  if (Date.now() - Number(time) < rememberedFor) paid.set(order, Number(time));
}

const orderIn = (thing: object) => (thing instanceof OrderListRefreshEvent && thing.orderId) || undefined;

export function setPaid(thing: object) {
  const order = orderIn(thing);
  if (!order) return;
  paid.set(String(order), Date.now());
  preferences.write(
    storageKey,
    [...paid].map((entry) => entry.join(' ')),
  );
}

/** Returns whether the app has reported an order as paid, even if the mall hasn't confirmed the payment yet. */
export const isPaid = (thing: object) => paid.has(String(orderIn(thing)));

interface Order {
  order_id?: Id;
  pay_status?: string;
}

const isKnown = ({ pay_status }: Order) => pay_status === '已付款';

/** The ids of the orders in `paid` whose payment the mall has confirmed. */
const known = new Set<string>();
const learnt = new Listenable<string>();

function learn(order: Order) {
  const id = String(order.order_id);
  if (!isKnown(order) || !paid.has(id) || known.has(id)) return;
  known.add(id);
  learnt.changed(id);
}

/**
 * After a payment, reloads `shown` in the background until the mall has confirmed the payment. Once one page has loaded
 * the confirmation, the other pages reload too. `orders` returns the orders that `shown` contains.
 */
export function awaitPayments(
  page: Pick<ViewState, 'own' | 'after' | 'whenSeen'>,
  shown: Asked<string>,
  orders: () => Order[],
) {
  const isAwaited = (order: Order) =>
    !isKnown(order) && Date.now() < (paid.get(String(order.order_id)) ?? 0) + pollingTime;
  const ask = () => shown.refresh({ silent: true });
  let stop = () => {};
  page.own(
    shown.listen(() => {
      stop();
      if (shown.state === 'loading') return;
      orders().forEach(learn);
      if (orders().some(isAwaited)) stop = page.after(pollingInterval, () => page.whenSeen(ask));
    }),
  );
  page.own(
    learnt.listen((id) => {
      if (orders().some((order) => String(order.order_id) === id && !isKnown(order))) ask();
    }),
  );
}
