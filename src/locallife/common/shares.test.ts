import { beforeEach, expect, test, vi } from 'vitest';
import { failure } from '@/api/zelvoRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { loadUserIndex } from './loadUserIndex';
import { isAgreed, paidShares, sharesOf } from './shares';

const http = vi.hoisted(() => vi.fn());
vi.mock('@/api/zelvoRequest', async (load) => ({ ...(await load<object>()), zelvoRequest: http }));
vi.spyOn(console, 'log').mockImplementation(() => {});

/** Sets the balance that the mall returns from now on. */
const hold = (user_money: string) =>
  http.mockResolvedValue({ statusCode: 200, data: { code: 0, data: { user_money } } });

beforeEach(async () => {
  GlobalParams.current = new GlobalParams();
  GlobalParams.current.initParams({ token: 'token-of-mei' });
  hold('20.00');
  await loadUserIndex({ quiet: true });
});

test('nothing is paid if the amounts differ from what the shopper saw', async () => {
  const shares = sharesOf(5000)!;
  expect(shares).toEqual({ balance: 2000, fromBalance: 2000, byWeChat: 3000 });
  expect(await isAgreed(shares, async () => 5000)).toBe(true);
  expect(await isAgreed(shares, async () => 6000)).toBe(false);
  expect(await isAgreed(shares, async () => undefined)).toBe(false);
  hold('10.00');
  expect(await isAgreed(shares, async () => 5000)).toBe(false);
  expect(sharesOf(5000)?.byWeChat).toBe(4000);
});

test.each([
  ['took less from the balance', () => hold('0.01'), 1999],
  ['has not recorded the payment yet', () => hold('20.00'), 2000],
  ['does not answer', () => http.mockResolvedValue(failure), 2000],
])('the split of a payment is right even if the mall %s', async (_, happen, fromBalance) => {
  const shares = sharesOf(5000)!;
  happen();
  expect(await paidShares(shares)).toMatchObject({ fromBalance, byWeChat: 5000 - fromBalance });
});
