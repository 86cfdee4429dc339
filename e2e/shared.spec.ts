import { expect, type Page, test } from '@playwright/test';
import { TestHost } from './host';
import { toast } from './overlay';
import { unreadable } from './readable';

async function openPiece(page: Page, piece: string, launch = {}) {
  const host = new TestHost(page);
  await host.open({ route: '', token: 'demo', ...launch }, `dev/showcase.html#${piece}`);
  await page.locator('html[data-ready]').waitFor();
  const tap = (name: string) => page.getByText(name, { exact: true }).last().tap();
  return { mall: host.mall, tap, toast: toast(page) };
}

for (const skin_mode of ['normal', 'night']) {
  for (const [piece, ...taps] of [
    ['sharedPieces'],
    ['sharedGoods', '网格'],
    ['sharedGoods', '品牌'],
  ] as const) {
    test(`${piece} ${taps} is legible in the ${skin_mode} theme`, async ({ page }) => {
      const { tap } = await openPiece(page, piece, { skin_mode });
      for (const name of taps) await tap(name);
      await page.locator('img[src*="/goods/"]').first().waitFor();
      await page.waitForLoadState('networkidle');
      expect(await unreadable(page)).toEqual([]);
    });
  }
}

test('the countdown for an SMS code starts only after the mall has sent it', async ({ page }) => {
  const { mall, tap, toast } = await openPiece(page, 'sharedPieces');
  await page.getByRole('textbox').fill('1380013800');
  await tap('获取验证码');
  await expect(toast).toHaveText('手机号错误');
  await expect(toast).toHaveCount(0);
  await page.getByRole('textbox').fill('13800138000');

  await mall.plan('send/sms', { fail: 'refused' });
  await tap('获取验证码');
  await expect(toast).toBeVisible();
  await expect(toast).toHaveCount(0);
  await tap('获取验证码');
  await expect(page.getByText(/^重新获取5\d$/)).toBeVisible();
  const calls = await mall.calls('send/sms');
  expect(calls.map(({ body }) => body)).toEqual(
    [1, 2].map(() => ({ mobile_phone: '13800138000', type: '7' })),
  );
});

test('an advertisement doesn’t open its product over another page', async ({ page }) => {
  const { mall, tap, toast } = await openPiece(page, 'sharedPieces');
  const front = page.getByText('共用组件');
  const opened = page.getByText('立即购买').or(page.getByText('商品详情')).first();
  for (const answer of [
    { code: 0, data: { status: true } },
    { code: 0, data: {} },
  ]) {
    await mall.plan('storeGoods/isfictitious', { answer });
    await tap('商品');
    await expect(opened).toBeVisible();
    await page.goBack();
    await expect(opened).toHaveCount(0);
  }
  for (const answer of [{ code: 0, data: [] }, { code: 1 }]) {
    await mall.plan('storeGoods/isfictitious', { answer });
    await tap('商品');
    await expect.poll(async () => (await mall.calls('storeGoods/isfictitious')).length).toBeGreaterThan(2);
  }

  await mall.plan('storeGoods/isfictitious', { delay: 3000 });
  const late = page.waitForResponse(/isfictitious/);
  await tap('商品');
  await page.locator('[data-overlay=loading]').tap();
  await tap('支付成功');
  await late;
  await expect(page.getByRole('dialog')).toContainText('微信支付');
  await page.goBack();
  await expect(toast).toHaveText('已关闭');
  await expect(front).toBeVisible();
  await expect(opened).toHaveCount(0);
});

test('a second tap on a sort order reverses it', async ({ page }) => {
  const { mall, tap } = await openPiece(page, 'sharedGoods');
  await tap('网格');
  const first = page.locator('[data-route]').last().getByText(/^￥\d/).first();
  await expect(first).toHaveText('￥2699.00');
  await tap('价格');
  await expect(first).toHaveText('￥3280.00');
  await tap('价格');
  await expect(first).toHaveText('￥35.00');
  await mall.plan('goods/list', { fail: 'refused' });
  await tap('销量');
  await expect(toast(page)).toBeVisible();
  await expect(first).toHaveText('￥35.00');
});
