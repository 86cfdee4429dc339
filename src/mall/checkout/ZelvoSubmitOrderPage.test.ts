import { expect, test, vi } from 'vitest';
import type { HttpCall } from '@/api/zelvoRequest';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { doubleTapTime } from '@/toolkit/taps';
import { ZelvoSubmitOrderPage } from './ZelvoSubmitOrderPage';

const sent: unknown[] = [];
vi.mock('@/api/zelvoRequest', async (load) => ({
  ...(await load<object>()),
  zelvoRequest: async ({ url, data }: HttpCall) => {
    sent.push([url, data]);
    return { statusCode: 200, data: { code: 0 } };
  },
}));

test('the order contains the cart lines from the launch object', async () => {
  const params = { rec_id: '901,902', address_id: '51', isBuyNow: 'yes' };
  vi.spyOn(ZelvoBaseApp, 'getBaseMap').mockReturnValue({ params });
  const view = new ZelvoSubmitOrderPage({});
  const page = view.createState();
  const close = vi.fn();
  view.context = { close };
  page.view = view;
  page.initState();

  await page.submit();
  expect(sent).toEqual([]);
  await new Promise((resolve) => setTimeout(resolve, doubleTapTime));
  page.purchaseMethod = 0;
  await page.submit();
  await page.popToRemoveSpikeGoodsFromCart({ cartClear: true });
  expect(sent).toEqual([
    ['flow/done', { rec_id: '901,902', address_id: 51, need_inv: 0, shield_type: 0 }],
    ['cart/delete', { rec_id: '901,902' }],
  ]);
  expect(close).toHaveBeenCalledWith(true);
});
