/*
 * Tests the request classes by sending real requests to a test mall. A test usually plans the
 * mall's answer for an endpoint, awaits `handle()` or `getPage()`, and then checks either the
 * calls that the mall recorded or what the request reads from the response. The request manager
 * and the login token are global state, so they are set up again before each test.
 */
import { createHmac } from 'node:crypto';
import { beforeEach, expect, test, vi } from 'vitest';
import { GoodsSuggestListRequest } from '@/barter/member/GoodsSuggestListRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { GoodsListRequest } from '@/mall/brand/GoodsListRequest';
import { CartDeleteRequest, CartUpdateRequest } from '@/mall/cart/cartRequests';
import { FlowDoneRequest } from '@/mall/checkout/FlowDoneRequest';
import { GiftcardOrderListRequest } from '@/member/cards/GiftcardOrderListRequest';
import { UserValuecardRequest } from '@/member/cards/UserValuecardRequest';
import { InviteTeamRankRequest } from '@/member/team/InviteTeamRankRequest';
import {
  UserAccountTradeRecordRequest,
  UserAccountTradeRecordTotalRequest,
} from '@/member/wallet/tradeRecordRequests';
import { UserAccountDepositRequest } from '@/member/wallet/UserAccountDepositRequest';
import { BankCardModel } from '@/models/BankCardModel';
import { BonusModel } from '@/models/BonusModel';
import { Real } from '@/models/json';
import type { MallControl } from '../../dev/mall/MallControl';
import { serveMall } from '../../dev/mall/server/testMall';
import { ApiManager } from './ApiManager';
import { VandrelAndroidDevice } from './AppDeviceAbstract';
import { UserInfoRequest } from './UserInfoRequest';
import { CartBuyAgainRequest, GoodsCommentListRequest } from './uncalled';
import { ZelvoRequestManager } from './ZelvoRequestManager';

const openMall = serveMall();
let mall: MallControl;

beforeEach(() => {
  mall = openMall();
  const device = new VandrelAndroidDevice();
  device.device_udid = 'phone-1';
  const manager = new ApiManager(device);
  manager.BaseUrl = mall.api;
  manager.ApiVersion = '2.12';
  // A new manager replaces the old one, so an `ApiKey` set by one test doesn't make later tests
  // sign their requests.
  ZelvoRequestManager.manager = manager;
  signIn('token-of-mei');
});

/**
 * Replaces the global parameters with new ones that get only this token. Requests look the token
 * up when they are sent, so calling this during a test also affects requests that already exist.
 */
function signIn(token: string) {
  GlobalParams.current = new GlobalParams();
  GlobalParams.current.initParams({ token });
}

/**
 * The part of a request that the tests need, so that requests with different parameter types fit
 * into one list.
 */
type Sendable = { handle(): Promise<unknown> };
type Wire = [endpoint: string, request: Sendable, body: string];

// Requests, each with its endpoint and the body that the mall should receive.
const wire: Wire[] = [
  ['user', new UserInfoRequest(), '{}'],
  ['cart/delete', new CartDeleteRequest({ token: null, rec_id: 12 }), '{"rec_id":12}'],
  ['cart/delete', new CartDeleteRequest({ rec_id: 2n ** 53n + 1n }), '{"rec_id":9007199254740993}'],
  ['cart/update', new CartUpdateRequest({ a: { b: null, c: [null, ''] } }), '{"a":{"c":[null,""]}}'],
  ['goods/comment/list', new GoodsCommentListRequest(), '{"type":"all","pagination":{"page":1,"count":10}}'],
  [
    'goods/suggestlist',
    new GoodsSuggestListRequest({ pagination: { page: 3 } }),
    '{"pagination":{"page":3,"count":10}}',
  ],
  ['giftcard/order/list', new GiftcardOrderListRequest({ pagination: null }), '{}'],
  ['invite/team/rank', new InviteTeamRankRequest({ pagination: { count: 5 } }), '{"pagination":{"count":5}}'],
  [
    'cart/buyagain',
    new CartBuyAgainRequest({ order_id: 7, location: { latitude: 'x' } }),
    '{"location":{"longitude":"","latitude ":"","latitude":"x"},"order_id":7}',
  ],
  ['flow/done', new FlowDoneRequest(), '{}'],
  [
    'user/account/tradeRecordTotal',
    new UserAccountTradeRecordTotalRequest(),
    '{"pagination":{"page":1,"count":3}}',
  ],
  [
    'user/valuecard',
    new UserValuecardRequest({ type: 'expired' }),
    '{"type":"expired","pagination":{"page":1,"count":10}}',
  ],
];

// The requests in `wire` are created when the module loads, before `beforeEach` has run. This
// works because the manager and the login token are only read in `handle()`.
test.each(wire)('a request to %s has the right body and headers', async (endpoint, request, body) => {
  await mall.plan(endpoint, { answer: { code: 0 } });
  await request.handle();
  const [call] = await mall.calls();
  // `text` is the raw body, so the order of the keys matters too: defaults come first, which is
  // why `location` precedes `order_id`. It also shows that null is dropped from objects but kept
  // in lists, and that an id above 2^53 keeps all its digits.
  expect(call).toMatchObject({
    url: new URL(mall.api + endpoint).pathname + new URL(mall.api + endpoint).search,
    text: body,
    headers: {
      'content-type': 'application/json',
      'device-client': 'android',
      'device-code': '4001',
      'device-udid': 'phone-1',
      'api-version': '2.12',
      'x-mavrin-authorization': 'token-of-mei',
    },
  });
  // `toMatchObject` ignores additional headers, so the absence of this one needs its own check.
  expect(call!.headers).not.toHaveProperty('device-sn');
});

test('setData replaces all earlier parameters', () => {
  const request = new GoodsListRequest({ area_id: 3, filter: { keywords: '茶' } });
  const data = { filter: { brand_id: 5, shop_id: null }, pagination: { page: 2 } };
  // `area_id` and `keywords` from the constructor are gone, while the defaults `price_range` and
  // `count` are merged in again. The null `shop_id` is left out.
  expect(request.setData(data).requestData).toEqual({
    filter: { brand_id: 5, price_range: {} },
    pagination: { page: 2, count: 10 },
  });
  // The null is only left out of the merged copy. The caller's own object must stay unchanged.
  expect(data.filter).toHaveProperty('shop_id', null);
});

test('a request created without a token sends the current login token', async () => {
  // Sends the requests at the same time and returns their tokens. Earlier calls are forgotten
  // first, and the result is sorted because the order of arrival isn't fixed. `sort` puts
  // undefined, meaning no token header, at the end.
  const sent = async (...requests: Sendable[]) => {
    await mall.forget();
    await Promise.all(requests.map((request) => request.handle()));
    return (await mall.calls()).map((call) => call.headers['x-mavrin-authorization']).sort();
  };
  const [first, second, own] = [new UserInfoRequest(), new UserInfoRequest(), new UserInfoRequest({}, 'own')];
  expect(await sent(first, own, second)).toEqual(['own', 'token-of-mei', 'token-of-mei']);
  // `first` was created and sent under the previous login, but `handle()` asks for the login token
  // again each time. The token passed to `own` still takes precedence.
  signIn('token-of-lin');
  expect(await sent(first, own)).toEqual(['own', 'token-of-lin']);

  // A request to another server sends only a token that was passed to the request itself, never the login token.
  const elsewhere = (token?: string) =>
    new UserInfoRequest({}, token).setApiUrl('/api?url=user', {
      baseUrl: mall.address,
      wholeUrl: true,
    });
  expect(await sent(elsewhere(), elsewhere('theirs'))).toEqual(['theirs', undefined]);
  // An empty login token results in no header at all, not in an empty one.
  signIn('');
  expect(await sent(first)).toEqual([undefined]);
});

/**
 * The paging information if the response has none that is usable. Each number falls back to 0 on
 * its own, so a `total` of `'9'`, which is text, becomes 0 as well.
 */
const nothing = { total: 0, more: 0, count: 0 };

// Each row has a name, the mall's behaviour, and the expected success, data, error message and
// paging information. Only a numeric code of 0 is a success: `0.0` passes, but the text `'0'`
// doesn't. That row is planned as raw JSON because a JavaScript literal can't keep `0.0` apart
// from `0`. `getData()` doesn't look at the code, so refused responses still return their data,
// and the error message is the fallback text whenever `data.msg` is missing, even after a success.
test.each([
  [
    'good',
    { answer: { code: 0, data: [], paginated: { total: 9, more: 1, count: 0 } } },
    true,
    [],
    '未知错误',
    { total: 9, more: 1, count: 0 },
  ],
  ['with a real zero', { answer: '{"code": 0.0, "data": 10.0}' }, true, new Real(10), '未知错误', nothing],
  [
    'refused',
    { answer: { code: 1, data: { msg: '库存不足' } } },
    false,
    { msg: '库存不足' },
    '库存不足',
    nothing,
  ],
  ['refused without a text', { answer: { code: 1, data: {} } }, false, {}, '未知错误', nothing],
  ['without data', { answer: { code: 1, paginated: { total: '9' } } }, false, undefined, '未知错误', nothing],
  ['with code as text', { answer: { code: '0', data: 1 } }, false, 1, '未知错误', nothing],
  ['a list alone', { answer: [] }, false, undefined, '未知错误', nothing],
  ['unreadable', { fail: 'unreadable' }, false, undefined, '未知错误', nothing],
  ['an HTTP error', { fail: 'status' }, false, undefined, '未知错误', nothing],
  ['a dropped connection', { fail: 'dropped' }, false, undefined, '未知错误', nothing],
] as const)('the response is read correctly: %s', async (_, plan, success, data, error, paginated) => {
  await mall.plan('user', plan);
  // This must not throw for the failing plans either, because `handle()` turns every error into a
  // failed response.
  const request = await new UserInfoRequest().handle();
  expect(request.isSuccess()).toBe(success);
  expect(request.getData()).toEqual(data);
  expect(request.getErrInfo()).toBe(error);
  expect(request.getPaginated()).toEqual(paginated);
});

test('a request times out after 30 seconds', async () => {
  await mall.plan('user', { delay: 1000 });
  // The timers have to be replaced before `handle()` starts its timeout. Otherwise the test would
  // really wait for 30 seconds.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  try {
    const request = new UserInfoRequest();
    const handled = request.handle();
    // The request has to reach the mall first, so that the part that times out is the wait for the
    // answer.
    await vi.waitFor(async () => expect(await mall.calls('user')).toHaveLength(1));
    await vi.advanceTimersByTimeAsync(29_000);
    expect(request.response).toBeUndefined();
    // The clock has now moved at least 30.1 seconds, just past the limit, whereas after the 29
    // seconds above the request was still open.
    await vi.advanceTimersByTimeAsync(1100);
    expect((await handled).isSuccess()).toBe(false);
  } finally {
    // Without this, a failed check would leave the replaced timers in place for the following
    // tests.
    vi.useRealTimers();
  }
});

test('a signed URL contains a valid signature', async () => {
  ZelvoRequestManager.manager.ApiKey = 'secret';
  const request = new UserInfoRequest();
  // A POST request is only signed if this is set and there is an API key.
  request.needEncrpy = true;
  await request.handle();
  const [call] = await mall.calls();
  // The parameters start with `&` because the URL already ends with `?url=user`. The nonce always
  // has nine digits.
  const [, timestamp, signature, nonce] = /&timestamp=(\d+)&signature=(\w+)&nonce=(\d{9})$/.exec(call!.url)!;
  const message = `nonce${nonce}timestamp${timestamp}url${request.fullUrl}`;
  // Node's own HMAC checks the result independently of the library that `signedUrl` uses. The
  // signed text contains the URL as it was before the parameters were added.
  expect(signature).toBe(createHmac('md5', 'secret').update(message).digest('hex'));
  // The timestamp is in seconds. One in milliseconds would fail here.
  expect(Math.abs(Number(timestamp) - Date.now() / 1000)).toBeLessThan(10);
});

test('getPage loads one page of a list', async () => {
  const answer = (endpoint: string, data: unknown, more = 0) =>
    mall.plan(endpoint, { answer: { code: 0, data, paginated: { more } } });
  const suggested = new GoodsSuggestListRequest({ action_type: 'cart' });
  await answer('goods/suggestlist', [{ goods_id: 1 }, null, { goods_id: 2 }], 1);
  const page = await suggested.getPage(2);
  // The null entry is skipped instead of making the whole page fail.
  expect(page?.items.map(({ goods_id }) => goods_id)).toEqual([1, 2]);
  expect(page?.more).toBe(true);
  await mall.plan('goods/suggestlist', { fail: 'refused' });
  // A failed page is undefined, which callers can tell apart from an empty page.
  expect(await suggested.getPage(3)).toBeUndefined();

  await answer('user/account/tradeRecord', null);
  // Null data with code 0 counts as an empty last page, not as a failure.
  expect(await new UserAccountTradeRecordRequest().getPage(4)).toEqual({ items: [], more: false });
  const asked = (await mall.calls()).map(({ body }) => body.pagination);
  // The failed request for page 3 was recorded too. The last `count` is 15 because that request
  // has its own page size.
  expect(asked).toEqual([
    { page: 2, count: 10 },
    { page: 3, count: 10 },
    { page: 4, count: 15 },
  ]);
});

test('only a list of strict records rejects invalid data', async () => {
  // Reads the same response as lenient `BonusModel` records and as strict `BankCardModel` records.
  // Returns both lengths, with undefined for a rejected list.
  const read = async (data: unknown) => {
    await mall.plan('user', { answer: { code: 0, data } });
    const request = await new UserInfoRequest().handle();
    return [request.answerList(BonusModel)?.length, request.answerList(BankCardModel)?.length];
  };
  expect(await read([{}, {}])).toEqual([2, 2]);
  // The lenient list drops the null entry and keeps one record. For the strict list, a single
  // invalid entry rejects everything.
  expect(await read([null, {}])).toEqual([1, undefined]);
  expect(await read(null)).toEqual([0, undefined]);
});

test('the ids of a deposit are 0 if the response contains none', async () => {
  const request = new UserAccountDepositRequest();
  // All cases share one request. Each `handle()` replaces the response, so the ids 12 and 3 must
  // not survive into the later cases.
  const ids = async (data: unknown) => {
    await mall.plan('user/account/deposit', { answer: { code: 0, data } });
    await request.handle();
    return [request.getAccountId(), request.getPaymentId()];
  };
  expect(await ids({ payment: { account_id: '12', payment_id: 3 } })).toEqual([12, 3]);
  expect(await ids({ payment: 5 })).toEqual([0, 0]);
  expect(await ids(null)).toEqual([0, 0]);
});
