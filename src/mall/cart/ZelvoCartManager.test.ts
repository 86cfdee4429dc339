import { beforeEach, expect, test, vi } from 'vitest';
import { failure, type HttpCall, type HttpResponse } from '@/api/zelvoRequest';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { OLAddShopCartSuccess } from './cartRequests';
import { OLCartModel } from './OLCartModel';
import { OLCartRequest } from './OLCartRequest';
import { ZelvoCartManager } from './ZelvoCartManager';

interface Sent {
  endpoint: string;
  data: unknown;
  answer(response: HttpResponse): void;
}

let sent: Sent[];

vi.mock('@/api/zelvoRequest', async (load) => ({
  ...(await load<object>()),
  zelvoRequest: ({ url, data }: HttpCall) =>
    new Promise<HttpResponse>((answer) => sent.push({ endpoint: url, data, answer })),
}));

const ok = (data: unknown = {}): HttpResponse => ({ statusCode: 200, data: { code: 0, data } });

const line = (rec_id: number, is_checked: boolean, is_on_sale = 1) => ({
  rec_id,
  is_checked,
  is_on_sale,
  goods_number: 2,
});
const cartOf = (...stores: ReturnType<typeof line>[][]) => ({
  cart_list: stores.map((lines, index) => ({ ru_id: index + 1, new_list: [{ act_goods_list: lines }] })),
});

const cart = ZelvoCartManager.shared;
const linesOf = (store: number) => cart.cartList[store]!.lines;

/** Waits until all pending code has run, except for code that needs a response. */
const settle = () => new Promise((resolve) => setTimeout(resolve));

/** Removes the oldest request from `sent` and returns it, or returns undefined if `sent` is empty. */
async function next() {
  await settle();
  return sent.shift();
}

// Reload the cart after each change, as the cart page does.
ZelvoEventBus.eventBus.on(OLAddShopCartSuccess, () => cart.reading.refresh());

beforeEach(async () => {
  sent = [];
  cart.isEdit = false;
  cart.init(
    OLCartModel.fromJson(cartOf([line(11, false, 0), line(12, false), line(13, true)], [line(21, true)])),
  );
});

test('every tick sends the ids of all ticked lines', async () => {
  const [first, second] = cart.cartList as [never, never];
  const cases: [tap: () => void, recIds: string[]][] = [
    [() => cart.selecteStore(first, true), ['13', '21', '12']],
    [() => cart.selecteStore(second, false), ['13']],
    [() => cart.selecteGoods(linesOf(0)[1]!, true), ['13', '21', '12']],
    [() => cart.selecteAll(true), ['12', '13', '21']],
    [() => cart.selecteAll(false), []],
  ];
  for (const [tap, rec_id] of cases) {
    tap();
    const { endpoint, data, answer } = (await next())!;
    expect([endpoint, data]).toEqual(['cart/checked', { rec_id }]);
    answer(failure);
    (await next())!.answer(failure);
    await settle();
  }
});

test('a store is ticked if all products that it still sells are ticked', () => {
  cart.init(OLCartModel.fromJson(cartOf([line(11, false, 0), line(12, true)])));
  expect(cart.isStoreSelected(cart.cartList[0]!)).toBe(true);
});

test('a second change to the ticks is sent once the mall has responded to the first', async () => {
  cart.selecteGoods(linesOf(0)[1]!, true);
  const first = await next();
  cart.selecteGoods(linesOf(1)[0]!, false);
  expect([...linesOf(0), ...linesOf(1)].map((one) => cart.isGoodsSelected(one))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect(await next()).toBeUndefined();
  first!.answer(ok());

  // The shopper has unticked line 21, but the mall hasn't saved this yet. So the response to `reading` still contains
  // the tick. The line must stay unticked anyway.
  const [reading, second] = [(await next())!, (await next())!];
  expect([reading.endpoint, second.data]).toEqual(['cart', { rec_id: ['12', '13'] }]);
  reading.answer(ok(cartOf([line(12, true), line(13, true)], [line(21, true)])));
  await settle();
  expect(cart.isGoodsSelected(linesOf(1)[0]!)).toBe(false);

  // The response to `second` is lost. Until the cart has reloaded, the line is shown as it was last loaded: ticked.
  second.answer(failure);
  await settle();
  expect(cart.isGoodsSelected(linesOf(1)[0]!)).toBe(true);
  sent.at(-1)!.answer(ok(cartOf([line(12, true), line(13, true)], [line(21, false)])));
  await settle();
  expect(cart.isGoodsSelected(linesOf(1)[0]!)).toBe(false);
});

test('a new quantity is kept if the cart reloads while the quantity is being saved', async () => {
  cart.changeNumber(linesOf(0)[1]!, 3);
  const { answer } = (await next())!;
  cart.init(OLCartModel.fromJson(cartOf([line(12, true)])));
  answer(ok());
  await next();
  expect(linesOf(0)[0]!.goods_number).toBe(3);
});

test('totals are unknown after a tick if the cart couldn’t be reloaded', async () => {
  cart.selecteGoods(linesOf(0)[1]!, true);
  (await next())!.answer(ok());
  (await next())!.answer(failure);
  await settle();
  expect([cart.isGoodsSelected(linesOf(0)[1]!), cart.areSumsKnown]).toEqual([true, false]);
  cart.getCartList();
  (await next())!.answer(ok(cartOf([line(12, true)])));
  await settle();
  expect(cart.areSumsKnown).toBe(true);
});

test('selecting lines for deletion sends no request', async () => {
  cart.isEdit = true;
  cart.selecteGoods(linesOf(1)[0]!, true);
  expect([cart.isStoreSelected(cart.cartList[1]!), cart.isAllSelected]).toEqual([true, false]);
  cart.selecteStore(cart.cartList[0]!, true);
  expect([cart.editSelectedRecIds, cart.isAllSelected]).toEqual([[11, 12, 13, 21], true]);
  expect(await next()).toBeUndefined();

  cart.deleteSelecteGoods();
  const { data, answer } = (await next())!;
  expect(data).toEqual({ id: [11, 12, 13, 21] });
  answer({ statusCode: 200, data: { code: 1 } });
  (await next())!.answer(ok({}));
  await settle();
  expect([cart.cartList, cart.isEdit]).toEqual([[], false]);
});

test('lines stay selected for deletion when the cart reloads', async () => {
  const reading = cart.getCartList();
  cart.isEdit = true;
  cart.selecteGoods(linesOf(0)[1]!, true);
  (await next())!.answer(ok(cartOf([line(12, false), line(14, true)])));
  await reading;
  expect(cart.editSelectedRecIds).toEqual([12]);
  cart.isEdit = false;
  cart.init(OLCartModel.fromJson(cartOf([line(12, false)])));
  expect(cart.editSelectedRecIds).toEqual([]);
});

test('a new user sees nothing of the previous user’s cart', async () => {
  const token = vi.spyOn(ZelvoBaseApp, 'getToken');
  cart.getCartList();
  const { answer } = (await next())!;
  const changeUser = () => {
    ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
    return next();
  };
  // The event is also fired when the same user's data has changed. The cart isn't reloaded in that case.
  expect(await changeUser()).toBeUndefined();
  expect(cart.cartList).toHaveLength(2);

  token.mockReturnValue('another');
  const second = (await changeUser())!;
  expect(cart.cartList).toEqual([]);
  answer(ok(cartOf([line(12, true)])));
  await settle();
  expect(cart.cartList).toEqual([]);
  second.answer(ok(cartOf([line(31, true)])));
  await settle();
  expect(linesOf(0)[0]!.rec_id).toBe(31);
  token.mockRestore();
});

test('“select all” ignores products that are no longer sold', () => {
  expect([cart.isAllSelected, cart.getFormattedTotalGoodsNum(), cart.getAllRecChecked()]).toEqual([
    false,
    '8',
    0,
  ]);
  cart.init(
    OLCartModel.fromJson({
      ...cartOf([line(1, true), line(2, false, 0)]),
      total: { goods_price: 12.5, goods_number: 3 },
    }),
  );
  expect([cart.isAllSelected, cart.getFormattedSubTotal(), cart.getAllRecChecked()]).toEqual([
    true,
    '¥12.50',
    3,
  ]);
  expect([99, 100].map((num) => cart.getFormattedTotalGoodsNum(num))).toEqual(['99', '99+']);
});

test('a toast appears if a product couldn’t be added to the cart', async () => {
  const cases: [HttpResponse, string | undefined][] = [
    [ok({}), undefined],
    [ok('full'), '未知错误'],
    [{ statusCode: 200, data: { code: 1, data: { data: '库存不足' } } }, '库存不足'],
    [failure, '未知错误'],
  ];
  const toast = vi.spyOn(ZelvoBaseApp, 'showAndDismiss').mockResolvedValue();
  for (const [id, [response, refusal]] of cases.entries()) {
    const adding = new OLCartRequest().addGoods({ id, num: 2, attr_id: [] });
    (await next())!.answer(response);
    // If the response was lost, the cart reloads before the toast appears.
    if (response === failure) (await next())!.answer(failure);
    expect(!!(await adding)).toBe(!refusal);
    await settle();
    expect(toast.mock.lastCall?.[1]).toBe(refusal);
    sent = [];
  }
});
