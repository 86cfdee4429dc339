import { afterEach, expect, test, vi } from 'vitest';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { Lifetime } from '@/toolkit/Lifetime';
import { wholeList } from '@/toolkit/PagedList';
import { awaitPayments, isPaid, setPaid } from './paidOrders';

afterEach(() => {
  vi.useRealTimers();
});

test('a list reloads for at most half a minute after a payment', async () => {
  vi.useFakeTimers();
  const page = new Lifetime();
  const ask = vi.fn(async () => [{ order_id: 7, pay_status: '未付款' }]);
  const orders = wholeList(ask);
  awaitPayments(
    { own: (end) => page.own(end), after: (...timer) => page.after(...timer), whenSeen: (run) => run() },
    orders,
    () => orders.items,
  );
  orders.reload();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(1);

  setPaid(new OrderListRefreshEvent('7'));
  orders.reload();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(2 + 15);
  expect(isPaid(new OrderListRefreshEvent(7))).toBe(true);
  expect(isPaid(new OrderListRefreshEvent(undefined, 'cart'))).toBe(false);
});
