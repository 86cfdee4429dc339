import { beforeEach, expect, test, vi } from 'vitest';
import { WalletEvent } from '@/core/events/WalletEvent';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { HomeUserIndexRequest } from './HomeUserIndexRequest';

const http = vi.hoisted(() => vi.fn());
vi.mock('@/api/zelvoRequest', async (load) => ({ ...(await load<object>()), zelvoRequest: http }));
const log = vi.spyOn(console, 'log').mockImplementation(() => {});
vi.spyOn(console, 'error').mockImplementation(() => {});

const signIn = (token: string) => {
  GlobalParams.current = new GlobalParams();
  GlobalParams.current.initParams({ token });
};
const answer = (data: unknown) => http.mockResolvedValueOnce({ statusCode: 200, data: { code: 0, data } });
const money = () => HomeUserIndexRequest.mCurrentUserModel?.user_money;

beforeEach(() => signIn('token-of-mei'));

test('a cached account disappears after a sign-out', async () => {
  answer({ id: 3, user_money: '12.50', lass_hour: 8, userInfo: { id: 3 } });
  expect((await new HomeUserIndexRequest().handle()).getDataInfo()).toMatchObject({ lass_hour: '8' });
  expect([money(), GlobalParams.current!.userInfo?.id]).toEqual(['12.50', 3]);
  for (const unreadable of [[], null, { group_type: '2' }]) {
    answer(unreadable);
    expect((await new HomeUserIndexRequest().handle()).getDataInfo()).toBeUndefined();
    expect(money()).toBe('12.50');
  }
  expect(log.mock.calls.join()).not.toContain('12.50');

  answer({ user_money: '99.00' });
  const late = new HomeUserIndexRequest().handle();
  signIn('');
  expect(money()).toBeUndefined();
  expect((await late).getDataInfo()).toMatchObject({ lass_hour: '', isMerchant: false });
  expect(money()).toBeUndefined();
});

test('an amount is shown only while it is up to date', async () => {
  signIn('token-of-an');
  const ask = async () => (await new HomeUserIndexRequest().handle()).getDataInfo();
  const sum = () => HomeUserIndexRequest.amountText('user_money');
  expect(sum()).toBe('0.00');
  answer(null);
  await ask();
  expect(sum()).toBe('--');
  answer({ user_money: '20.00' });
  await ask();
  answer(null);
  await ask();
  expect(sum()).toBe('20.00');

  // This request is sent before the payment, so its response contains the old balance.
  answer({ user_money: '20.00' });
  const late = new HomeUserIndexRequest().handle();
  ZelvoEventBus.eventBus.fire(new WalletEvent('bill'));
  (await late).getDataInfo();
  expect(sum()).toBe('--');
  answer({ user_money: '5.00' });
  await ask();
  expect(sum()).toBe('5.00');
});
