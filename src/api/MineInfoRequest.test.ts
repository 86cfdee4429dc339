/*
 * Checks what `MineInfoRequest` reports and stores when the login changes while a request is under
 * way. The HTTP function is mocked, and every test starts with fresh `GlobalParams` whose token is
 * 'one'.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalParams } from '@/core/GlobalParams';
import { MineInfoRequest } from './MineInfoRequest';

/**
 * Vitest moves `vi.mock` above the imports, so the mock function has to be hoisted too in order to
 * exist by then.
 */
const http = vi.hoisted(() => vi.fn());
vi.mock('@/api/zelvoRequest', async (load) => ({ ...(await load<object>()), zelvoRequest: http }));

/**
 * The HTTP status is 200 even for a refusal; only the nonzero `code` tells it from a success.
 */
const refusal = { statusCode: 200, data: { code: 100, data: { msg: '请先登录' } } };
const user = { statusCode: 200, data: { code: 0, data: { userInfo: { id: 3 } } } };

beforeEach(() => {
  GlobalParams.current = new GlobalParams();
  GlobalParams.current.initParams({ token: 'one' });
});

test.each([
  ['refused', refusal, 'one', true],
  ['refused after another login', refusal, 'two', false],
  ['lost', new Error(), 'one', false],
])('isLoginRefused is correct for a request that was %s', async (_, answer, token, isLoginRefused) => {
  http.mockImplementationOnce(async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const request = new MineInfoRequest();
  const info = request.getuserInfo();
  // The request is already under way with token 'one'. Setting 'two' now stands for another login,
  // so the refusal no longer concerns the present user.
  GlobalParams.current!.initParams({ token });
  expect(await info).toBeUndefined();
  expect(request.isLoginRefused).toBe(isLoginRefused);
});

test('the loaded profile is stored unless somebody else has signed in', async () => {
  http.mockResolvedValue(user);
  await new MineInfoRequest().getuserInfo();
  expect(GlobalParams.current!.userInfo?.id).toBe(3);
  const late = new MineInfoRequest().getuserInfo();
  GlobalParams.current = new GlobalParams();
  GlobalParams.current.initParams({ token: 'two' });
  // The caller still gets the profile it asked for, but the new user's `GlobalParams` must stay
  // without it.
  expect((await late)?.userInfo?.id).toBe(3);
  expect(GlobalParams.current.userInfo).toBeUndefined();
});
