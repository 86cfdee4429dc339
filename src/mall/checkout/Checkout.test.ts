import { beforeEach, expect, test, vi } from 'vitest';
import { failure, type HttpCall } from '@/api/zelvoRequest';
import { Results } from '@/common/changes/Results';
import { Payment } from '@/common/payment/Payment';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { PayStatusModel } from '@/core/events/PayStatusModel';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import type { JsonObject } from '@/models/json';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';
import { Checkout, type CheckoutProps } from './Checkout';
import { SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

const shipping = [31, 32].map((shipping_id) => ({ shipping_id, shipping_fee: shipping_id - 31, ru_id: 11 }));
const previewJson = {
  order_id: '70',
  cart_goods_list: {
    list: [{ shop_list: [{ goods_id: 123, goods_number: 1 }], shop_info: shipping }],
    order_total: '100.00',
  },
  user_money: '30.00',
  default_address: { id: 51 },
};

const success = (data: unknown) => ({ code: 0, data });
let answers: Record<string, JsonObject>;
let sent: { endpoint: string; data: JsonObject }[];
/** Functions that simulate taps during the requests, one function for each request. */
let taps: (() => unknown)[];
/** Simulates the native app, which immediately reports that the shopper has left WeChat without paying. */
const hostCall = vi.fn(async () => ZelvoEventBus.eventBus.fire(new PayStatusModel(false)));
vi.mock('@/toolkit/showAlert', () => ({ showAlert: vi.fn(() => ({ closed: new Promise(() => {}) })) }));

vi.mock('@/api/zelvoRequest', async (load) => ({
  ...(await load<object>()),
  zelvoRequest: async ({ url, data }: HttpCall) => {
    const endpoint = url.replace(/.*=/, '');
    sent.push({ endpoint, data });
    taps.shift()?.();
    return answers[endpoint] ? { statusCode: 200, data: answers[endpoint] } : failure;
  },
}));

const endpoints = () => sent.map(({ endpoint }) => endpoint);

let now = 0;

beforeEach(() => {
  // Move the clock ahead by a second whenever it is read, so that the taps in these tests don't count as double taps.
  vi.spyOn(performance, 'now').mockImplementation(() => (now += 1000));
  sent = [];
  taps = [];
  hostCall.mockClear();
  vi.mocked(showAlert).mockClear();
  vi.stubGlobal('document', new EventTarget());
  globalThis.zelvoHost = { call: hostCall };
  answers = {
    'user/checked/payPassword': success(true),
    'flow/creatorder': success({ data: previewJson }),
    'flow/order/index': success({ data: previewJson }),
    'flow/down': success({ error: 0, order_id: 7024 }),
    'flow/surplus/down': success({ error: 0 }),
    'payment/pay': success({ wxpay: { appid: 'wx1', prepayid: 'p1', other: 'x' } }),
  };
});

/**
 * A counter for product ids. Each checkout needs a different product: after a test in which the response to an order is
 * lost, another order for the same product would have to be confirmed in a dialog.
 */
let goods = 0;

function open(props: Partial<CheckoutProps> = {}) {
  const route = { isOpen: true, isWanted: true, isSeen: true, options: {} } as Route;
  pageStack.topPage.value = route;
  const page = {
    isOnTop: true,
    route,
    whenSeen: (action: () => void) => action(),
  };
  const data = SubmitMaterialOrderModel.fromJson(previewJson);
  const payment = new Payment(page, () => checkout.thing, new Results('查看订单'));
  const checkout: Checkout = new Checkout(
    { data, type: 1, goodsId: `goods ${++goods}`, ...props },
    payment,
    () => {},
  );
  checkout.order.password = '123456';
  return checkout;
}

const placed = ['user/checked/payPassword', 'flow/creatorder', 'flow/down', 'payment/pay'];
const paid = ['user/checked/payPassword', 'flow/order/index', 'flow/surplus/down', 'payment/pay'];

test('taps are ignored while an order is being placed', async () => {
  const checkout = open({ secId: 9 });
  taps = placed.map(() => () => checkout.submit());
  const submitted = checkout.submit();
  checkout.order.shipping = [checkout.order.preview.stores[0]!.shop_info![1]!];
  await submitted;
  expect(endpoints()).toEqual(placed);
  // The order contains the shipping method that was selected when the shopper submitted it, not the one selected later.
  expect(sent[2]!.data).toMatchObject({ shipping: [{ ru_id: 11, shipping_id: 31 }], sec_id: 9 });
  const [, , wxpay] = hostCall.mock.calls[0] as unknown[];
  expect(Object.keys(wxpay as object)).toHaveLength(7);
  expect(wxpay).toMatchObject({ appid: 'wx1', prepayid: 'p1' });
});

test('submitting an unpaid order again pays for it instead of placing a second order', async () => {
  const checkout = open();
  const { order } = checkout;
  await checkout.submit();
  order.password = '';
  await checkout.submit();
  expect(endpoints()).toEqual([...placed, 'payment/pay']);
  expect(sent.at(-1)!.data.id).toBe('7024');

  order.password = '123456';
  order.shipping = [order.preview.stores[0]!.shop_info![1]!];
  sent = [];
  await checkout.submit();
  expect(endpoints()).toEqual(paid);
  expect(sent[2]!.data).toMatchObject({ order_id: '7024', shipping_ids: [{ ru_id: 11, shipping_id: 32 }] });

  await checkout.changeAddress(new UserAddressModel({ id: 52 }));
  expect(sent.at(-1)).toEqual({
    endpoint: 'flow/order/index',
    data: { order_id: '7024', address_id: '52' },
  });
});

test('submitting a paid order again sends nothing', async () => {
  answers['flow/down'] = success({ error: 2, order_id: 7024 });
  const checkout = open();
  await checkout.submit();
  sent = [];
  expect(await checkout.submit()).toEqual({ kind: 'done' });
  expect(sent).toEqual([]);
});

test('an existing order is paid for, not placed again', async () => {
  await open({ type: 2, goodsId: '70' }).submit();
  expect(endpoints()).toEqual(paid);
  expect(sent[2]!.data).toEqual({
    password: '123456',
    order_id: '70',
    shipping_ids: [{ ru_id: 11, shipping_id: 31 }],
    address_id: '51',
  });
});

const unset = '您还没有支付密码，请先设置支付密码';
test.each([
  ['user/checked/payPassword', { code: 1, data: { msg: unset } }, undefined],
  ['user/checked/payPassword', undefined, undefined],
  ['flow/down', success({ error: 2 }), { kind: 'done' }],
  ['flow/down', success({ error: 1 }), { kind: 'refused', message: '订单提交失败' }],
  ['flow/down', success({ error: 1, order_id: 0 }), { kind: 'refused', message: '订单提交失败' }],
  [
    'flow/down',
    success({ error: 1, order_id: 7024 }),
    { kind: 'refused', message: '订单尚未支付，请稍后再试' },
  ],
  ['flow/down', success('unreadable'), { kind: 'done' }],
  ['flow/down', { code: 1, data: '库存不足' }, { kind: 'refused', message: '库存不足' }],
  [
    'flow/down',
    { code: 1, data: { msg: '库存不足' } },
    { kind: 'refused', message: '订单提交失败：库存不足' },
  ],
  ['flow/down', { code: 1, data: {} }, { kind: 'refused', message: '订单提交失败' }],
  ['flow/down', { code: 1 }, { kind: 'refused', message: '' }],
  ['flow/down', undefined, undefined],
])('the checkout stops if %s returns %j', async (endpoint, answer, outcome) => {
  if (answer) answers[endpoint] = answer;
  else delete answers[endpoint];
  expect(await open().submit()).toEqual(outcome);
  expect(endpoints().at(-1)).toBe(endpoint);
});

const busy = { code: 1, data: { msg: '系统繁忙' } };
test.each([
  ['user/checked/payPassword', busy, '系统繁忙'],
  ['flow/surplus/down', busy, '系统繁忙'],
  ['flow/surplus/down', { code: 1, data: '支付密码错误' }, '支付密码错误'],
  ['payment/pay', busy, '系统繁忙'],
  ['payment/pay', success({}), '未知错误'],
  ['flow/order/index', busy, '系统繁忙'],
  ['flow/order/index', success({}), '未知错误'],
])('a toast appears if %s returns %j', async (endpoint, answer, text) => {
  const toast = vi.spyOn(ZelvoBaseApp, 'showAndDismiss').mockResolvedValue();
  answers[endpoint] = answer;
  const checkout = open({ type: 2, goodsId: '70' });
  await checkout.changeAddress(new UserAddressModel({ id: 52 }));
  await checkout.submit();
  expect(new Set(toast.mock.calls.map(String))).toEqual(new Set([`error,${text}`]));
  toast.mockRestore();
});

test('an order can’t be paid from the balance without the payment password', async () => {
  const checkout = open();
  checkout.order.password = '';
  expect(await checkout.submit()).toEqual({ kind: 'passwordMissing' });
  expect(endpoints()).toEqual(['user/checked/payPassword']);
});

test('no order is placed without an address', async () => {
  const { default_address, ...data } = previewJson;
  const checkout = open({ data: SubmitMaterialOrderModel.fromJson(data) });
  expect(await checkout.submit()).toEqual({ kind: 'addressMissing' });
  expect(endpoints()).toEqual([]);
});

test('a new address is kept even if the preview fails to load', async () => {
  const checkout = open({ goodsId: '123', goodsNum: 1, secId: 9 });
  answers['flow/creatorder'] = success({ data: { ...previewJson, order_id: '71' } });
  await checkout.changeAddress(new UserAddressModel({ id: 52 }));
  expect(sent[0]!.data).toEqual({ id: '123', num: '1', address_id: '52', sec_id: 9 });
  expect(checkout.order.toJson()).toMatchObject({ consignee: 52, order_id: '71', password: '123456' });

  delete answers['flow/creatorder'];
  await checkout.changeAddress(new UserAddressModel({ id: 53 }));
  expect(checkout.order.toJson()).toMatchObject({ consignee: 53, order_id: '71' });
});

test('an order isn’t placed if its preview has changed', async () => {
  const preview = (order_total: string, goods_number = 1, shop_info = shipping) => {
    const list = [{ shop_list: [{ goods_id: 123, goods_number }], shop_info }];
    return success({ data: { ...previewJson, cart_goods_list: { list, order_total } } });
  };
  const free = [{ ...shipping[0]!, shipping_id: 33 }];
  const checkout = open();
  for (const answer of [
    undefined,
    preview('169.00'),
    preview('169.00', 2),
    preview('169.00', 2, free),
    preview('169.00', 2, []),
    preview('169.00', 2, []),
    preview('169.00'),
  ]) {
    if (answer) answers['flow/creatorder'] = answer;
    else delete answers['flow/creatorder'];
    sent = [];
    await checkout.submit();
    expect(endpoints()).toEqual(placed.slice(0, 2));
  }
  expect(checkout.order.total).toBe(169);
  sent = [];
  await checkout.submit();
  expect(endpoints()).toEqual(placed);
});

test('an order goes to the default address if the chosen address was deleted', async () => {
  const checkout = open();
  // The address book fails to load, because `answers` doesn't contain it yet.
  await checkout.followAddress();
  answers['user/address/list'] = success([{ id: 53 }, { id: 52, default: 1 }]);
  const { 'flow/creatorder': preview, ...others } = answers;
  answers = others;
  await checkout.submit();
  expect(endpoints()).not.toContain('flow/down');
  expect(checkout.order.address?.id).toBe(52);
  answers['flow/creatorder'] = preview!;
  sent = [];
  await checkout.submit();
  expect(endpoints()).toEqual(placed);
  expect(sent[2]!.data.consignee).toBe(52);
});
