import { expect, type Page, test } from '@playwright/test';
import { drag, tapTwice } from './gestures';
import { openModule, openPage } from './host';
import { nothingCovers, toast, toastShown } from './overlay';
import { signIn } from './ownPage';

const rows = (page: Page) => page.locator('[data-goods]');
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const pullUp = (page: Page) => drag(page, { x: 200, y: 700 }, 0, -400);

test('the products of a category load page by page and can be sorted', async ({ page }) => {
  const { mall } = await openPage(page, '全部分类');
  await tab(page, '美妆个护').tap();
  await page.getByText('面霜').tap();
  await expect(rows(page)).toHaveCount(10);
  await nothingCovers(page);

  await mall.plan('goods/list', { fail: 'dropped', delay: 3000 });
  await rows(page).last().scrollIntoViewIfNeeded();
  await pullUp(page);
  await expect(page.getByText('加载失败')).toBeVisible();
  await pullUp(page);
  await expect.poll(async () => (await mall.calls('goods/list')).length).toBe(3);
  await expect(page.getByText('正在加载')).toHaveCount(0);

  await tab(page, '价格').tap();
  await expect(rows(page).first()).toContainText('￥3280.00');
  await expect(rows(page).first()).toBeInViewport({ ratio: 1 });
  await tab(page, '价格').tap();
  await expect(rows(page).first()).toContainText('￥35.00');
  const asked = (await mall.calls('goods/list')).map(({ body }) => body);
  expect(asked[0]).toEqual({
    page: 1,
    per_page: 10,
    keyword: '',
    shop: 1,
    id: '3000',
    sort_key: '0',
    sort_value: 0,
    warehouse_id: '1',
    area_id: '1',
  });
  expect(asked.map(({ page, sort_key, sort_value }) => [page, sort_key, sort_value])).toEqual([
    [1, '0', 0],
    [2, '0', 0],
    [2, '0', 0],
    [1, '2', 0],
    [1, '2', 1],
  ]);
  await rows(page).first().tap();
  await expect(page.getByText('加入购物车')).toBeVisible();
});

test('earlier search words are offered again, the latest first', async ({ page }) => {
  const field = page.getByPlaceholder('搜索关键词');
  const words = page.locator('[data-keyword]');
  const host = await openPage(page, '搜索商品');
  await expect(field).toBeFocused();
  await field.press('Enter');
  await expect(page.getByText('最近搜索')).toBeVisible();
  for (const word of ['保温杯', '蜂蜜', '保温杯']) {
    await field.fill(word);
    await field.press('Enter');
    await expect(rows(page).first()).toContainText(word);
    await nothingCovers(page);
    await field.tap();
  }
  await expect(words).toHaveText(['保温杯', '蜂蜜']);

  // A slow answer to the previous search doesn't replace the results of this one.
  await host.mall.plan('goods/list', { delay: 2500 });
  await words.last().tap();
  await expect(field).toHaveValue('蜂蜜');
  await expect(rows(page)).toHaveCount(0);
  await field.fill('保温杯');
  await field.press('Enter');
  await expect(rows(page)).toHaveCount(2);
  // The loading layer doesn't wait for that answer, either.
  await expect(page.locator('[data-overlay]')).toHaveCount(0, { timeout: 1000 });
  await page.waitForTimeout(2600);
  await expect(rows(page)).toHaveCount(2);

  await page.reload();
  await page.getByText('搜索商品', { exact: true }).tap();
  await expect(words).toHaveText(['保温杯', '蜂蜜']);
  await page.getByLabel('清空最近搜索').tap();
  await expect(words).toHaveCount(0);
  await page.reload();
  await page.getByText('搜索商品', { exact: true }).tap();
  await expect(page.getByText('最近搜索')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(words).toHaveCount(0);
});

test('after signing in, a store’s page shows that the shopper follows it', async ({ page }) => {
  const { mall } = await openPage(page, '店铺', { route: '' });
  const turns = async () => (await mall.calls('store/attention')).length;
  await page.getByText('关注', { exact: true }).tap();
  await signIn(page);
  const followed = page.getByText('已关注');
  await expect(followed).toBeVisible();
  expect(await turns()).toBe(0);
  await nothingCovers(page);

  await tapTwice(followed);
  await expect(followed).toHaveCount(0);
  expect(await turns()).toBe(1);
  await nothingCovers(page);

  // The mall has saved the change, but its answer is lost. The page reloads the store instead of showing an error.
  await page.waitForTimeout(600);
  await mall.plan('store/attention', { fail: 'lost' });
  await page.getByText('关注', { exact: true }).tap();
  await expect(followed).toBeVisible();
  expect(await turns()).toBe(2);
  await expect(toast(page)).toHaveCount(0);
});

test('a store’s products stay on the page if sorting them fails', async ({ page }) => {
  const written: string[] = [];
  page.on('console', (message) => written.push(message.text()));
  const { mall } = await openPage(page, '店铺');
  const prices = page.getByText(/^￥\d+\.\d\d$/);
  await expect(prices.first()).toHaveText('￥39.90');
  await nothingCovers(page);
  await pullUp(page);
  await mall.plan('store/detail', { fail: 'status' });
  await tab(page, '价格').tap();
  await expect(toast(page)).toHaveText('请求失败');
  await expect(prices.first()).toHaveText('￥39.90');
  await nothingCovers(page);
  await tab(page, '价格').tap();
  await expect(prices.first()).toHaveText('￥35.00');
  await expect(prices.first()).toBeInViewport();
  await expect.poll(async () => (await tab(page, '价格').boundingBox())!.y).toBeLessThan(70);
  // The mall's answer contains secrets of the store, which must not be logged.
  expect(written.join()).not.toContain('secret');
});

test('the products of a custom topic can be sorted in both directions', async ({ page }) => {
  const { mall } = await openPage(page, '活动专题');
  await expect(page.getByText('山野好物节')).toBeVisible();
  for (const [name, price] of [
    ['价格', '￥3280.00'],
    ['价格', '￥35.00'],
    ['销量', '￥268.00'],
  ] as const) {
    await nothingCovers(page);
    await tab(page, name).tap();
    await expect(page.getByText(/^￥\d+\.\d\d$/).first()).toHaveText(price);
  }
  const { body } = (await mall.calls('custom/goods')).at(-1)!;
  expect(body).toEqual({ custom_id: '1', size: 10, page: 1, sales_volume: 'asc' });
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(page.getByText('没有更多数据')).toBeVisible({ timeout: 500 });
  }).toPass();
  expect((await mall.calls('custom/goods')).slice(3).map(({ body }) => body.page)).toEqual([1, 2, 3, 4]);

  // While the newly sorted products are loading, the footer no longer shows the end of the list.
  await mall.plan('custom/goods', { delay: 1000 });
  await tab(page, '价格').tap();
  await expect(page.getByText('正在加载')).toBeVisible();
});

test('the products of a topic can be filtered by type', async ({ page }) => {
  const { mall } = await openModule(page, {
    route: 'topic_detail',
    token: 'demo',
    params: { topic_id: '1' },
  });
  const picture = page.locator('img[src*="/banner/"]');
  await expect(picture).toBeInViewport();
  await page.getByLabel('选择分类').tap();
  await page.goBack();
  await expect(page.getByRole('option')).toHaveCount(0);
  await page.getByLabel('选择分类').tap();
  await page.getByRole('option', { name: '服饰鞋包' }).tap();
  await expect(page.getByText('水洗棉棒球帽 可调节')).toBeVisible();
  expect((await mall.calls('topic/info')).map(({ body }) => body)).toEqual(
    [{}, { type: '服饰鞋包' }].map((type) => ({
      token: 'demo',
      topic_id: 1,
      sort_by: 'new',
      ...type,
      pagination: { page: 1, count: 10 },
    })),
  );
  await nothingCovers(page);
  await pullUp(page);
  await expect(picture).not.toBeInViewport();
  await expect(tab(page, '最低价')).toBeInViewport();
  await drag(page, { x: 200, y: 400 }, 0, 180);
  await expect(picture).toBeInViewport();
});

test('the products of a brand can be filtered by category', async ({ page }) => {
  const { mall } = await openModule(page, {
    route: 'brand_street',
    token: 'demo',
    params: { brand_id: '21' },
  });
  await expect(page.getByText('共有18件商品')).toBeVisible();
  await nothingCovers(page);
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 4000);
  const asked = async () =>
    (await mall.calls('goods/list')).map(({ body }) => [body.filter.category_id, body.pagination.page]);
  await expect.poll(asked).toEqual([
    [undefined, 1],
    [undefined, 2],
  ]);
  await page.mouse.wheel(0, -9000);
  await expect(page.getByText('共有18件商品')).toBeInViewport();
  await tab(page, '食品生鲜').tap();
  await expect.poll(async () => (await asked()).at(-1)).toEqual([4, 1]);
  await expect(page.getByText('云杉 S7')).toHaveCount(0);
  const apple = page.getByText('高原红苹果');
  await expect(apple).toBeVisible();
  await nothingCovers(page);

  // These answers are cached, but a pull still sends a new request.
  const before = (await asked()).length;
  await drag(page, { x: 200, y: 300 }, 0, 300);
  await expect.poll(async () => (await asked()).length).toBe(before + 1);
  await expect(apple).toBeVisible();

  // If the products of a category can't be loaded, those of the previous one disappear.
  await mall.plan('goods/list', { fail: 'status' });
  await tab(page, '手机数码').tap();
  await expect(apple).toHaveCount(0);
  await toastShown(page, '请求失败');
  await page.getByText('未获取到数据').tap();
  await expect(page.getByText('云杉 S7 全面屏手机')).toBeVisible();

  // Another tap on the selected sort order only retries a failed request.
  await nothingCovers(page);
  const known = (await asked()).length;
  await mall.plan('goods/list', { fail: 'status' });
  for (const calls of [1, 2, 2]) {
    await tab(page, '热销').tap();
    await page.waitForTimeout(300);
    await nothingCovers(page);
    expect((await asked()).length).toBe(known + calls);
  }
});
