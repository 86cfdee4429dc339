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
])('a login that answers $reply', async ({ reply, result, token, user }) => {
  call.mockResolvedValue(reply);
  expect(await plugin.gotoNativeUserLoginPage()).toBe(result);
  expect(GlobalParams.current?.token).toBe(token);
  expect(UserInfoManager.userInfoModel !== undefined).toBe(user);
  expect(log.mock.calls.join()).toContain('gotoNativeUserLoginPage result');
  expect(log.mock.calls.join()).not.toMatch(/new|deep/);
});

test('a login token that is no text changes nothing', async () => {
  call.mockResolvedValue({ token: 7, user_info: {} });
  await expect(plugin.gotoNativeUserLoginPage()).rejects.toThrow();
  expect(GlobalParams.current?.token).toBe('old');
  expect(written).not.toHaveBeenCalled();
});

test('opening a native page needs no native app, asking it for something does', async () => {
  call.mockRejectedValue(new Error('not implemented'));
  plugin.gotoNativeMyOrderPage({ type: 2 });
  expect(call).toHaveBeenCalledWith('com.zelvo.qorbix/plugin', 'MyOrderPage', { type: 2 });
  // The second tap of a double one opens nothing more, but another page can be asked for at once.
  plugin.gotoNativeMyOrderPage({ type: 2 });
  plugin.gotoNativeMyOrderPage({ type: 3 });
  expect(call).toHaveBeenCalledTimes(2);
  await expect(plugin.gotoNativeQrScanPage()).rejects.toThrow('not implemented');
  call.mockResolvedValue(['no map']);
  await expect(plugin.gotoAddressListPage()).rejects.toThrow();
});
