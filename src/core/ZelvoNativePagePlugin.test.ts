import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalParams } from './GlobalParams';
import { UserInfoManager } from './UserInfoManager';
import { ZelvoNativePagePlugin } from './ZelvoNativePagePlugin';

const call = vi.fn();
const written = vi.fn();
const log = vi.spyOn(console, 'log').mockImplementation(() => {});
const plugin = new ZelvoNativePagePlugin();

beforeEach(() => {
  vi.clearAllMocks();
  globalThis.zelvoHost = {
    call,
    credentials: {
      read: async () => null,
      write: async (_, value) => written(value),
      delete: async () => {},
    },
  };
  GlobalParams.current = new GlobalParams();
  GlobalParams.current.initParams({ token: 'old', user_info: { user_id: '1' } });
});

test.each([
  { reply: undefined, result: false, token: 'old', user: true },
  { reply: { token: 'new', user_info: { mobile_phone: 'deep' } }, result: true, token: 'new', user: true },
  { reply: { token: 'new', user_info: 'nobody' }, result: false, token: 'new', user: false },
  { reply: { user_info: {} }, result: true, token: '', user: true },
])('the login is taken from the reply $reply', async ({ reply, result, token, user }) => {
  call.mockResolvedValue(reply);
  expect(await plugin.gotoNativeUserLoginPage()).toBe(result);
  expect(GlobalParams.current?.token).toBe(token);
  expect(UserInfoManager.userInfoModel !== undefined).toBe(user);
  expect(log.mock.calls.join()).toContain('gotoNativeUserLoginPage result');
  expect(log.mock.calls.join()).not.toMatch(/new|deep/);
});

test('a login token of the wrong type is rejected', async () => {
  call.mockResolvedValue({ token: 7, user_info: {} });
  await expect(plugin.gotoNativeUserLoginPage()).rejects.toThrow();
  expect(GlobalParams.current?.token).toBe('old');
  expect(written).not.toHaveBeenCalled();
});

test('if the app has no handler, only calls that need a reply fail', async () => {
  call.mockRejectedValue(new Error('not implemented'));
  plugin.gotoNativeMyOrderPage({ type: 2 });
  expect(call).toHaveBeenCalledWith('com.zelvo.qorbix/plugin', 'MyOrderPage', { type: 2 });
  // A double tap opens the page only once, but a different page can be opened immediately.
  plugin.gotoNativeMyOrderPage({ type: 2 });
  plugin.gotoNativeMyOrderPage({ type: 3 });
  expect(call).toHaveBeenCalledTimes(2);
  await expect(plugin.gotoNativeQrScanPage()).rejects.toThrow('not implemented');
  call.mockResolvedValue(['no map']);
  await expect(plugin.gotoAddressListPage()).rejects.toThrow();
});
