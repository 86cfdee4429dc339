import { expect, type Page, test } from '@playwright/test';
import { scrollBeyondEnd } from './gestures';
import { openModule, TestHost } from './host';
import { nothingCovers, toast, toastShown } from './overlay';

/** The products on the top page. */
const goods = (page: Page) => page.locator('[data-route]').last().locator('[data-goods]');

async function pullUp(page: Page) {
  await nothingCovers(page);
  await scrollBeyondEnd(page, goods(page).first());
}

test('products for exchange load page by page and can be sorted and filtered', async ({ page }) => {
  const host = new TestHost(page);
  const asked = async () => (await host.mall.calls('barter/goods/shopclass')).map(({ body }) => body);
  await host.mall.plan('barter/goods/category', { fail: 'dropped' });
  await host.open({ route: 'PhysicalExchangePage', token: 'demo' });
  await expect(goods(page)).toHaveCount(10);
  expect(await asked()).toEqual([{ page: 1, token: 'demo', goods_type: 0 }]);

  // The delay leaves time for lifting the finger, even on a busy machine.
  await host.mall.plan('barter/goods/shopclass', { fail: 'status', delay: 1500 });
  await pullUp(page);
  await expect(toast(page)).toHaveText('请求失败');
  await pullUp(page);
  await expect(page.getByText('自家果园红苹果')).toBeAttached();
  expect((await asked()).map((body) => body.page)).toEqual([1, 2, 2]);

  // The answer to the first tap comes last and is ignored.
  await host.mall.plan('barter/goods/shopclass', { delay: 700 });
  await page.getByText('衡值豆').tap();
  await page.getByText('衡值豆').tap();
  await expect(goods(page).first()).toContainText('￥1680.00');
  await page.waitForTimeout(1000);
  await expect(goods(page).first()).toContainText('￥1680.00');

  // Categories that couldn't be loaded with the page are loaded with their panel.
  await page.getByText('分类').tap();
  await page.getByText('图书玩具').tap();
  await expect(goods(page)).toHaveText([/榉木积木/, /毛绒小熊/]);
  expect((await asked()).at(-1)).toMatchObject({ page: 1, shieldType: 'SORT_DESC', cat_id: 40 });

  // An unreadable answer removes no rows.
  await host.mall.plan('barter/goods/shopclass', { answer: { code: 0, data: null } });
  await page.getByText('距离').tap();
  await expect(toast(page)).toHaveText('请求失败');
  await expect(goods(page)).toHaveText([/榉木积木/, /毛绒小熊/]);
});

test('earlier search words are offered again', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'PhysicalExchangeLeaderboardPage', token: 'demo' });
  await expect(goods(page)).toHaveCount(10);
  await page.getByRole('button', { name: '搜索' }).tap();
  const field = page.getByPlaceholder('请输入你需要的商品');
  await field.fill('相机');
  await field.press('Enter');
  await expect(goods(page)).toHaveText([/复古微单相机/]);
  await field.fill('飞机');
  await page.getByText('搜索', { exact: true }).tap();
  await expect(goods(page)).toHaveCount(0);
  const nothingFound = page.locator('img[src*=queixngye]');
  await expect(nothingFound).toBeVisible();
  await mall.plan('barter/list', { delay: 1000 });
  await field.fill('飞船');
  await field.press('Enter');
  await expect(nothingFound).toBeHidden({ timeout: 500 });
  await expect(nothingFound).toBeVisible();

  // If a search fails, the results for the previous word disappear.
  await field.fill('相机');
  await field.press('Enter');
  await expect(goods(page)).toHaveCount(1);
  await mall.plan('barter/list', { fail: 'dropped' });
  await field.fill('帐篷');
  await field.press('Enter');
  await expect(page.getByText('未获取到数据')).toBeVisible();
  await expect(goods(page)).toHaveCount(0);

  await page.reload();
  await page.getByRole('button', { name: '搜索' }).tap();
  await page.getByText('相机', { exact: true }).tap();
  await expect(field).toHaveValue('相机');
  await expect(goods(page)).toHaveText([/复古微单相机/]);
  expect((await mall.calls('barter/list')).at(-1)?.body).toEqual({
    keywords: '相机',
    token: 'demo',
    page: 1,
  });

  await field.fill('');
  await expect(page.getByText('飞机', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '清空历史搜索' }).tap();
  await expect(page.getByText('飞机', { exact: true })).toBeHidden();
});

test('the sales ranking can be reloaded after a failure', async ({ page }) => {
  const host = new TestHost(page);
  await host.mall.plan('home/goods', { fail: 'refused' });
  await host.open({ route: 'SalesRankingPage', token: 'demo' });
  await toastShown(page, '请求失败');
  await page.getByText('未获取到数据').tap();
  await expect(goods(page).first()).toHaveText('重磅纯棉T恤 男女同款 宽松短袖￥53.105.90￥59.00');
  await goods(page).first().tap();
  await expect(page.getByText('立即购买')).toBeVisible();
});
