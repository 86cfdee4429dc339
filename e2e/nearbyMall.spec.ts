import { expect, type Page, test } from '@playwright/test';
import { scrollBeyondEnd } from './gestures';
import { openPage, TestHost } from './host';
import { toast } from './overlay';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

test('the products of the mall tab can be sorted by price in both directions', async ({ page }) => {
  const { mall } = await openPage(page, '线上商城');
  const first = page.getByRole('button', { name: '已售' }).first();
  await expect(page.getByText('12806人已关注')).toBeVisible();
  // This scrolls the tab to the place of the last tap, where taps on new content are ignored at first.
  await tab(page, '价格').scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
  await tab(page, '价格').tap();
  await expect(first).toContainText('￥3280.00');
  // The answer to an earlier tap comes last and changes nothing.
  await mall.plan('index/goods', { delay: 1500 });
  await tab(page, '销量').tap();
  await tab(page, '价格').tap();
  await expect(first).toContainText('￥3280.00');
  await tab(page, '价格').tap();
  await expect(first).toContainText('￥35.00');
  await page.waitForTimeout(1500);
  await expect(first).toContainText('￥35.00');
  const orders = (await mall.calls('index/goods')).map(({ body }) => body);
  expect(orders).toEqual([
    { page: 1 },
    { page: 1, price_desc: 'desc' },
    { page: 1, sales_volume: 'desc' },
    { page: 1, price_desc: 'desc' },
    { page: 1, price_desc: 'asc' },
  ]);
});

test('products appear after the content above them, unless that takes too long to load', async ({ page }) => {
  const host = new TestHost(page);
  await host.open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
  for (const late of [{ delay: 900 }, { fail: 'silent' }] as const) {
    await host.mall.plan('index', late);
    await page.getByText('线上商城', { exact: true }).tap();
    await page.getByRole('button', { name: '已售' }).first().waitFor();
    expect(await page.getByText('12806人已关注').isVisible()).toBe('delay' in late);
    await page.goBack();
  }
});

test('after a hundred products the list leads to the categories', async ({ page }) => {
  const { mall } = await openPage(page, '线上商城');
  const asked = async () => (await mall.calls('index/goods')).map(({ body }) => body.page);
  const goods = page.getByRole('button', { name: '已售' }).first();
  await expect(goods).toBeVisible();
  const data = Array.from({ length: 90 }, (_, index) => ({ goods_id: 90_000 + index, goods_name: '商品' }));
  await mall.plan('index/goods', { answer: { code: 0, data } });
  // The toast is visible only briefly, so the test waits for it while it scrolls.
  await Promise.all([
    expect(toast(page)).toHaveText('查看更多', { timeout: 60_000 }),
    expect(async () => {
      await scrollBeyondEnd(page, goods);
      await expect(tab(page, '手机数码')).toBeVisible({ timeout: 2000 });
    }).toPass(),
  ]);
  await expect.poll(asked).toEqual([1, 2, 1]);
  await page.goBack();
  await expect(page.getByText('12806人已关注')).toBeInViewport();
});

test('the mall tab reloads once when a flash sale ends', async ({ page }) => {
  await page.clock.install();
  const { mall } = await openPage(page, '线上商城');
  const asked = async (endpoint: string) => (await mall.calls(endpoint)).length;
  await expect(page.getByText(/仅剩01:59:\d\d/)).toBeVisible();
  expect(await asked('seckill/data/time')).toBe(1);
  await page.clock.fastForward('02:00:05');
  await expect(page.getByText('仅剩00:00:00')).toBeVisible();
  await expect.poll(() => asked('seckill/data/time')).toBeGreaterThan(2);
  expect(await asked('index/goods')).toBe(2);
  await mall.act('flashSale/ends', { seconds: 0 });
  await expect(page.getByText(/仅剩02:59:\d\d/)).toBeVisible();
});

test('a voucher’s flash sale lasts until the mall ends it', async ({ page }) => {
  await page.clock.install({ time: Date.now() + 10_800_000 });
  const { mall } = await openPage(page, '限时秒杀');
  // The first two are products of the mall, the third one is a voucher.
  await page.getByRole('button', { name: '秒杀价' }).nth(2).tap();
  const clock = page.getByText('距结束剩余');
  await expect(clock).toHaveText('距结束剩余00：00：00');
  await expect.poll(() => mall.calls('goods/fictitious/detail')).toHaveLength(2);
  await expect(clock).toBeVisible();
  await mall.act('flashSale/ends', { seconds: 0 });
  await expect(clock).toBeHidden();
});

test('the flash sale page shows the products of the time slot that was tapped last', async ({ page }) => {
  const { mall } = await openPage(page, '限时秒杀');
  await expect(page.getByText('秒杀进行中')).toBeVisible();
  await expect(page.getByText('已抢29%').first()).toBeVisible();
  // The picture of the next slide loads before the slide comes into view.
  await expect(page.locator('[aria-label=活动2] img')).toHaveJSProperty('complete', true);
  await mall.plan('seckill/data/list', { delay: 3000 });
  await tab(page, '即将开始').first().tap();
  // Hides the loading layer instead of waiting for the late answer.
  await page.locator('[data-overlay=loading]').tap();
  await tab(page, '已结束').tap();
  await expect(page.getByText('售出29%').first()).toBeVisible();
  await page.waitForTimeout(3000);
  await expect(page.getByText('售出29%').first()).toBeVisible();
  await expect(page.getByText('秒杀已结束')).toBeVisible();
  const { body } = (await mall.calls('seckill/data/list')).at(-1)!;
  expect(body).toEqual({ type: 0, page: 1, size: 10, sec_id: '1', tb_id: '1' });

  for (const delay of [1000, 2000]) await mall.plan('storeGoods/isfictitious', { delay });
  for (const goods of ['豉汁蒸凤爪', '蜜汁叉烧包']) await page.getByText(goods).tap();
  await expect(page.locator('[data-route]').last()).toContainText(/商品详情.*蜜汁叉烧包/);
  await page.goBack();

  // If the next products can't be loaded, the footer says so, and another pull tries again.
  await mall.plan('seckill/data/list', { fail: 'dropped' });
  const more = () => scrollBeyondEnd(page, page.getByText('售出29%').first());
  await more();
  await expect(page.getByText('加载失败')).toBeVisible();
  await more();
  await expect
    .poll(async () => (await mall.calls('seckill/data/list')).map(({ body }) => body.page))
    .toEqual([1, 1, 1, 2, 2]);
});
