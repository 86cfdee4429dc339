import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import type { Id } from '@/models/json';
import { preferences } from '@/platform/preferences';
import type { Asked } from '@/toolkit/Asked';
import { Listenable } from '@/toolkit/Notifier';
import type { ViewState } from '@/toolkit/view';

/** So often (ms) a page asks whether the mall knows of a payment. */
const pollingInterval = 2000;
/** And so long after the app's report. */
const pollingTime = 30_000;

/** So long (ms) the phone remembers a payment, for when the app opens the module anew. */
const rememberedFor = 600_000;
const place = 'paidOrders';

/** The orders that WeChat has been paid for, as the app reports, and when. The mall hears of it a little later. */
const paid = new Map<string, number>();
for (const entry of preferences.read(place)) {
  const [order = '', time] = entry.split(' ');
  if (Date.now() - Number(time) < rememberedFor) paid.set(order, Number(time));
}

const orderIn = (thing: object) => (thing instanceof OrderListRefreshEvent && thing.orderId) || undefined;

export function setPaid(thing: object) {
  const order = orderIn(thing);
  if (!order) return;
  paid.set(String(order), Date.now());
  preferences.write(
    place,
    [...paid].map((entry) => entry.join(' ')),
  );
}

/** Whether it is an order that nobody has to pay any more, whatever the mall says of it. */
export const isPaid = (thing: object) => paid.has(String(orderIn(thing)));

interface Order {
  order_id?: Id;
  pay_status?: string;
}

const isKnown = ({ pay_status }: Order) => pay_status === '已付款';

/** The paid orders of which a page has learnt that the mall knows it. */
const known = new Set<string>();
const learnt = new Listenable<string>();

function learn(order: Order) {
  const id = String(order.order_id);
  if (!isKnown(order) || !paid.has(id) || known.has(id)) return;
  known.add(id);
  learnt.changed(id);
}

/**
 * Until the mall knows of a payment, what is `shown` is asked for again, unseen. `orders` gives those in it. When the mall
 * takes longer than that, the first page to learn of it tells the others.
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
