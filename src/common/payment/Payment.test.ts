import { beforeEach, expect, test, vi } from 'vitest';
import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { failure, type HttpResponse } from '@/api/zelvoRequest';
import { PayStatusModel } from '@/core/events/PayStatusModel';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { Results } from '../changes/Results';
import { ZelvoBaseApp } from '../ZelvoBaseApp';
import { ignoreNextReport } from './openWeChat';
import { Payment } from './Payment';

let orders = 0;
let taps = 0;
class Order {
  constructor(readonly id: number) {}
}

class OrderRequest extends ZelvoBaseRequest {
  endpoint = 'flow/down';
}

let answers: (HttpResponse | Promise<HttpResponse>)[];
const http = vi.hoisted(() => vi.fn());
vi.mock('@/api/zelvoRequest', async (load) => ({ ...(await load<object>()), zelvoRequest: http }));

const alert = vi.hoisted(() => vi.fn());
vi.mock('@/toolkit/showAlert', () => ({
  showAlert: ({ buttons }: { buttons: { text: string }[] }) => ({
    closed: Promise.resolve(alert(...buttons.map(({ text }) => text))),
  }),
}));

const hostCall = vi.fn(async () => null);
const settle = () => new Promise((resolve) => setTimeout(resolve));
const report = (isPaid: boolean) => {
  ZelvoEventBus.eventBus.fire(new PayStatusModel(isPaid));
  return settle();
};

beforeEach(() => {
  answers = [];
  alert.mockReset();
  http.mockReset().mockImplementation(async () => answers.shift());
  hostCall.mockClear();
  globalThis.zelvoHost = { call: hostCall };
  vi.stubGlobal('document', new EventTarget());
});

function open(page = {}, thing: object = new Order(++orders)) {
  const close = vi.fn();
  const route = { isOpen: true, isWanted: true, isSeen: true, options: {}, close } as unknown as Route;
  pageStack.topPage.value = route;
  const onTop = { isOnTop: true, route, whenSeen: (action: () => void) => action(), ...page };
  return { payment: new Payment(onTop, () => thing, new Results('查看订单')), close };
}

test('after a lost response, a payment is sent again only if the shopper agrees', async () => {
  const { payment, close } = open();
  const pay = () => payment.submit(String(++taps), () => payment.send(new OrderRequest()));
  const answer = { statusCode: 200, data: { code: 1 } };
  answers = [answer, failure, answer, answer, answer];
  expect(await pay()).toBeDefined();
  expect(await pay()).toBeUndefined();
  await settle();
  expect(alert.mock.lastCall).toEqual(['查看订单']);
  expect(close).toHaveBeenCalledOnce();

  // The phone remembers this for a day. The payment isn't sent if the shopper presses back or looks at their orders.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 80_000_000 });
  expect(await pay()).toBeUndefined();
  alert.mockReturnValueOnce(0);
  expect(await pay()).toBeUndefined();
  expect(alert.mock.lastCall).toEqual(['查看订单', '仍要提交']);
  expect(close).toHaveBeenCalledTimes(2);
  expect(http).toHaveBeenCalledTimes(2);

  const login = vi.spyOn(ZelvoBaseApp, 'getToken').mockReturnValue('another');
  expect(await pay()).toBeDefined();
  login.mockRestore();
  expect(alert).toHaveBeenCalledTimes(3);
  alert.mockReturnValueOnce(1);
  expect(await pay()).toBeDefined();
  expect(await pay()).toBeDefined();
  expect(alert).toHaveBeenCalledTimes(4);
});

test('a tap while the price is loading shows "please wait"', async () => {
  const { payment } = open();
  const toast = vi.spyOn(ZelvoBaseApp, 'showAndDismiss').mockResolvedValue();
  const pay = vi.fn();
  let come!: () => void;
  const price = payment.prepare(() => new Promise<void>((resolve) => (come = resolve)));
  await payment.submit('', pay);
  expect(toast).toHaveBeenCalledWith('normal', '正在处理，请稍候');
  come();
  await price;
  await payment.submit('', pay);
  expect(pay).toHaveBeenCalledOnce();
  toast.mockRestore();
});

test('once a payment has started, taps do nothing until WeChat is in the foreground', async () => {
  const { payment } = open();
  const pay = () => payment.submit('', () => payment.byWeChat({ prepayid: 'p1' }, () => {}));
  const first = pay();
  await settle();
  await pay();
  expect(hostCall).toHaveBeenCalledOnce();
  document.dispatchEvent(new Event('visibilitychange'));
  await first;
  pay();
  expect(hostCall).toHaveBeenCalledTimes(2);
});

test('the app’s report goes to the payment that was started last', async () => {
  const heard: unknown[] = [];
  const start = (name: string, page?: object) =>
    open(page).payment.byWeChat({}, (isPaid) => heard.push([name, isPaid]));
  await report(true);
  const forget = ZelvoEventBus.eventBus.on(Order, ({ id }) => heard.push(id - orders));
  start('first');
  start('second');
  start('left already', { isOnTop: false });
  await report(false);
  await report(true);
  start('third');
  await report(true);
  start('never reported');
  ignoreNextReport();
  await report(true);
  forget();
  expect(heard).toEqual([['second', false], ['third', true], 0]);
});

test('nothing is paid if the shopper leaves while the price is being checked', async () => {
  const { payment } = open();
  const stillValid = async () => !!Object.assign(pageStack.topPage.value!, { isWanted: false });
  await payment.submit('', () => payment.send(new OrderRequest(), { stillValid }));
  expect(http).not.toHaveBeenCalled();
});

test('the phone remembers a payment before the mall has responded', async () => {
  const { payment } = open();
  answers = [new Promise(() => {})];
  payment.submit('', () => payment.send(new OrderRequest()));
  await settle();
  expect(payment.doubt!.isOpen).toBe(true);
});
