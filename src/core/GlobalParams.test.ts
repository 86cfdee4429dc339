import { beforeEach, expect, test } from 'vitest';
import { credentials } from '@/host/credentials';
import { UserInfo } from '@/models/UserInfo';
import { AppStatusHolder } from './AppStatusHolder';
import { GlobalParams } from './GlobalParams';
import { redact } from './redact';
import { UserInfoManager } from './UserInfoManager';

beforeEach(() => {
  AppStatusHolder.gCurrentSupportLocale = AppStatusHolder.gCurrentThemeIndex = 0;
});

function launch(map: Record<string, unknown>) {
  const params = new GlobalParams();
  params.initParams(map);
  return params;
}

test.each([
  [{ locale: { languageCode: 'en' }, skin_mode: 'night', user_info: {} }, 2, 1],
  [{ locale: { languageCode: 'en', countryCode: 'US' }, skin_mode: 'Night' }, 0, 0],
  [{ locale: { languageCode: 'zh', countryCode: 'CN' } }, 1, 0],
  [{ locale: 'zh', skin_mode: 1 }, 0, 0],
])('the launch object %j sets the right language and theme', (map, language, look) => {
  launch(map);
  expect(AppStatusHolder).toEqual({ gCurrentSupportLocale: language, gCurrentThemeIndex: look });
});

test('the app can send the screen size as text', () => {
  const params = launch({ native: { screen_width: '392.7', screen_height: 850, status_bar_height: 'x' } });
  expect(params.getNativeScreenWidth).toBe(392.7);
  expect(params.getNativeScreenHeight).toBe(850);
  expect(params.getNativeStatusBarHeight).toBe(0);
  expect(launch({ native: 5 }).getNativeScreenWidth).toBe(0);
});

test.each([
  ['holds another token', 'launched', async () => 'stored', 'stored', undefined],
  ['holds the token that the app leaves out', '', async () => 'stored', 'stored', 7],
  ['holds none', 'launched', async () => null, '', undefined],
  ['fails', 'launched', () => Promise.reject(new Error()), 'launched', 7],
])('startup uses the right login if the credential store %s', async (_, launched, read, token, user) => {
  const nothing = async () => {};
  globalThis.zelvoHost = { call: nothing, credentials: { read, write: nothing, delete: nothing } };
  const params = launch({ token: launched, user_info: { id: 7 } });
  await params.restoreToken();
  await params.followApp();
  expect([params.token, UserInfoManager.userInfoModel?.id]).toEqual([token, user]);
});

test('restoring the stored login does not overwrite a new one', async () => {
  const nothing = async () => {};
  const read = async () => 'stored';
  globalThis.zelvoHost = { call: nothing, credentials: { read, write: nothing, delete: nothing } };
  const params = launch({ token: 'launched' });
  const restoring = params.restoreToken();
  params.token = 'new';
  await restoring;
  expect(params.token).toBe('new');
});

test.each([
  ['the same login', 'refused', '', ''],
  ['a newer login from another view', 'new', 'new', 'new'],
])('a refused login is dropped if the credential store holds %s', async (_, kept, token, left) => {
  let stored = kept;
  const write = async (_: string, value: string) => (stored = value);
  globalThis.zelvoHost = {
    call: write,
    credentials: { read: async () => stored, write, delete: async () => {} },
  };
  const params = launch({ token: 'refused', user_info: { id: 7 } });
  await params.dropToken();
  // Calls to the credential store run in order, so this read waits for the write in `dropToken`.
  await credentials.read('Token');
  expect([params.token, stored, UserInfoManager.userInfoModel]).toEqual([token, left, undefined]);
});

test('a new login removes the data of the previous user', () => {
  globalThis.zelvoHost = undefined;
  const params = launch({ token: 'one', user_info: { id: 7 } });
  params.userInfo = new UserInfo({ id: 7 });
  params.token = 'one';
  expect([params.userInfo, UserInfoManager.userInfoModel]).toMatchObject([{ id: 7 }, { id: 7 }]);
  params.token = 'two';
  expect([params.userInfo, UserInfoManager.userInfoModel]).toEqual([undefined, undefined]);
});

test('the launch object is logged without credentials and user data', () => {
  const params = { order_id: 2n ** 60n, token: 'secret' };
  const line = redact({ route: 'cart', api_key: 'secret', user_info: { mobile_phone: 'secret' }, params });
  expect(line).toBe('{"route":"cart","params":{"order_id":"1152921504606846976"}}');
});
