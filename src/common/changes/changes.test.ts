import { beforeEach, expect, test, vi } from 'vitest';
import { failure, type HttpCall, type HttpResponse } from '@/api/zelvoRequest';
import { toSend } from '@/core/toSend';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { Lifetime } from '@/toolkit/Lifetime';
import { Loaded } from '@/toolkit/Loaded';
import type { Route } from '@/toolkit/pageStack';
import { pageStack } from '@/toolkit/pageStack';
import { call } from '../ask';
import { ZelvoBaseApp } from '../ZelvoBaseApp';
import { asSeen } from './asSeen';
import { change } from './change';
import { follow } from './follow';
import { save } from './save';

class OrderEvent {
  constructor(readonly id: number) {}
}

/** All requests sent in the current test, oldest first. Call `answer` to respond to a request. */
let sent: { data: object; token?: string; answer: (answer: 'done' | 'refused' | 'lost') => void }[];
vi.mock('@/api/zelvoRequest', async (load) => ({
  ...(await load<object>()),
  zelvoRequest: ({ data, header }: HttpCall) =>
    new Promise<HttpResponse>((resolve) => {
      const answers = {
        done: { statusCode: 200, data: { code: 0 } },
        refused: { statusCode: 200, data: { code: 1, data: { msg: '已发货' } } },
        lost: failure,
      };
      sent.push({
        data,
        token: header['x-mavrin-authorization'],
        answer: (answer) => resolve(answers[answer]),
      });
    }),
}));

const toast = vi.spyOn(ZelvoBaseApp, 'showAndDismiss').mockResolvedValue();
const told = () => toast.mock.calls.map(([, text]) => text);

const settle = () => new Promise((resolve) => setTimeout(resolve));
async function answer(how: 'done' | 'refused' | 'lost') {
  sent.at(-1)!.answer(how);
  await settle();
}

let now = 0;
const page = (isOpen = true) => ({ isOpen, isWanted: isOpen, isSeen: true, options: {} }) as Route;

beforeEach(() => {
  sent = [];
  toast.mockClear();
  now += 10_000;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  pageStack.topPage.value = page();
});

const ship = (id: number, number = 'SF1') => change(new OrderEvent(id), call('ship', { id, number }));

/** Opens a page that shows one order. Call the returned `come` to respond to the request that loads the order. */
function open(id: number) {
  let come = (_value?: string) => {};
  const order = new Loaded(() => new Promise<string | undefined>((resolve) => (come = resolve)));
  const lifetime = new Lifetime();
  const shown: Parameters<typeof follow>[0] = {
    listenWhenSeen: (type, handler) => lifetime.own(ZelvoEventBus.eventBus.on(type, handler)),
  };
  follow(shown, OrderEvent, order, (one) => one.id === id);
  const answer = (value?: string) => {
    come(value);
    return settle();
  };
  return { order, close: () => lifetime.end(), come: answer };
}

test('only one change to the same order is sent at a time', async () => {
  const first = ship(1);
  expect(await ship(1)).toBeUndefined();
  pageStack.topPage.value = page();
  const fromElsewhere = ship(1);
  ship(2);
  await settle();
  expect(sent).toHaveLength(2);
  expect(told()).toEqual([]);
  expect(await ship(1, 'SF2')).toBeUndefined();
  expect(told()).toEqual(['正在处理，请稍候']);
  sent[0]!.answer('done');
  expect(await fromElsewhere).toBe(await first);
  await answer('done');
});

test('a change can be sent again once the page has reloaded or failed to reload', async () => {
  const { come, close } = open(3);
  for (const result of ['shipped', undefined]) {
    ship(3);
    await answer('done');
    now += 1000;
    const calls = sent.length;
    ship(3);
    expect(sent).toHaveLength(calls);
    await come(result);
    ship(3);
    await settle();
    expect(sent).toHaveLength(calls + 1);
    await answer('refused');
    now += 1000;
  }
  close();
});

test('a double tap after a lost response sends only one request', async () => {
  ship(10);
  await answer('lost');
  now += 1000;
  ship(10);
  ship(10);
  await settle();
  expect(sent).toHaveLength(2);
  await answer('done');
});

test('a confirmed change is sent even if the shopper leaves the page', async () => {
  const confirmed = (agrees: boolean) =>
    change(new OrderEvent(5), call('ship'), {
      question: async () => true,
      stillValid: async () => {
        Object.assign(pageStack.topPage.value!, { isOpen: false, isWanted: false });
        return agrees;
      },
    });
  expect(await confirmed(false)).toBeUndefined();
  expect(sent).toEqual([]);
  const shipped = confirmed(true);
  await settle();
  expect(toSend.size).toBe(1);
  await answer('done');
  expect(await shipped).toBeDefined();
  expect(toSend.size).toBe(0);
});

test('pages that show an order reload after the mall has refused to change it', async () => {
  const { order, come, close } = open(14);
  order.reload();
  await come('to be shipped');
  ship(14);
  await answer('refused');
  expect(order.state).toBe('loading');
  ship(14, 'SF2');
  await settle();
  expect(sent).toHaveLength(2);
  await answer('refused');
  await come('shipped');
  expect(order.value).toBe('shipped');
  expect(told()).toEqual(['已发货', '已发货']);
  close();
});

test('a change isn’t sent if the shopper saw outdated data', async () => {
  const { order, come, close } = open(12);
  const decide = () =>
    change(new OrderEvent(12), call('ship'), { stillValid: asSeen(order, () => order.value) });
  order.reload();
  await come('paid');
  order.reload();
  const early = decide();
  await come('shipped');
  expect(await early).toBeUndefined();
  expect(sent).toEqual([]);
  expect(told()).toEqual(['内容有变化，请确认后再试']);
  decide();
  await settle();
  expect(sent).toHaveLength(1);
  await answer('refused');
  close();
});

test('of several quick changes to a setting, only the first and the last are sent', async () => {
  const set = (name: string, value = 'name') =>
    save(new OrderEvent(6), call('set', { name }), { name: value });
  const first = set('a');
  await settle();
  const results = [first, set('b'), set('c'), set('x', 'other')];
  expect(toSend.size).toBe(3);
  await settle();
  expect(sent).toHaveLength(1);
  await answer('done');
  await answer('refused');
  await answer('done');
  expect(sent.map(({ data }) => data)).toEqual([{ name: 'a' }, { name: 'c' }, { name: 'x' }]);
  expect((await Promise.all(results)).map((request) => !!request)).toEqual([true, false, false, true]);
  expect(told()).toEqual(['已发货']);
  expect(toSend.size).toBe(0);
});

test('a setting is sent with the login of the user who changed it', async () => {
  const login = vi.spyOn(ZelvoBaseApp, 'getToken').mockReturnValue('first');
  const set = (name: string) => save(new OrderEvent(15), call('set', { name }));
  set('a');
  await settle();
  const second = set('b');
  login.mockReturnValue('another');
  await answer('done');
  await answer('done');
  expect(await second).toBeDefined();
  expect(sent.map(({ token }) => token)).toEqual(['first', 'first']);
  login.mockRestore();
});

test('a lost response is reported as a failure only if no page reloads the setting', async () => {
  const { come, close } = open(13);
  for (const leave of [close, () => {}]) {
    const result = save(new OrderEvent(13), call('set'), { failure: '请求失败' });
    await settle();
    await answer('lost');
    expect(await result).toBeUndefined();
    await settle();
    await come('saved');
    leave();
  }
  expect(told()).toEqual(['网络异常，请以刷新后的页面为准', '请求失败']);
});
