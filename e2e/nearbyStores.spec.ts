import { expect, type Page, test } from '@playwright/test';
import { scrollBeyondEnd } from './gestures';
import { openModule, openPage, TestHost } from './host';
import { nothingCovers, toast } from './overlay';
import { signIn } from './ownPage';

const stores = (page: Page) => page.locator('[data-store]');
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

test.describe('with a known location', () => {
  test.use({ geolocation: { latitude: 23.1325, longitude: 113.322 }, permissions: ['geolocation'] });

  test('the life zone lists only the stores of the selected district and category', async ({ page }) => {
    const host = new TestHost(page);
    const { mall } = host;
    await mall.plan('business/list', { fail: 'dropped' });
    await host.open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
    await page.getByText('生活圈', { exact: true }).tap();
    const asked = async () =>
      (await mall.calls('business/shop/list')).map(({ body: { bid, cid, page } }) => [bid, cid, page]);
    await expect(page.getByText('体育西商圈')).toBeVisible();
    await expect(stores(page).first()).toContainText('金灶点心');

    // The second page of stores arrives only after another category has been selected.
    await mall.plan('business/shop/list', { delay: 2000 });
    await scrollBeyondEnd(page, stores(page).first());
    await expect.poll(asked).toEqual([
      [61, 1, 1],
      [61, 1, 2],
    ]);
    await tab(page, '丽人').tap();
    await expect(stores(page)).toHaveCount(2);
    await page.waitForTimeout(2000);
    await expect(stores(page)).toHaveText([/剪影美发/, /初雪美甲/]);

    // If the stores of a category can't be loaded, those of the previous one disappear.
    await mall.plan('business/shop/list', { fail: 'dropped' });
    await tab(page, '美食').tap();
    await page.getByText('未获取到数据').tap();
    await expect(stores(page).first()).toContainText('金灶点心');

    await tab(page, '丽人').tap();
    await page.getByText('体育西商圈').tap();
    const panel = page.getByRole('dialog');
    await expect(panel.locator('svg')).toBeInViewport({ ratio: 1 });
    await panel.getByText('未获取到数据').tap();
    await page.waitForTimeout(500);
    await page.getByText('万胜围').tap();
    await expect(toast(page)).toHaveText('您已切换地址');
    await expect(page.getByText('暂无内容')).toBeVisible();
    expect((await asked()).at(-1)).toEqual([65, 1, 1]); // another district starts with the first category again
  });

  test('the vouchers of the last user are not counted for the next one', async ({ page }) => {
    const { mall } = await openModule(page, { route: 'main', token: 'demo' });
    await tab(page, '生活').tap();
    const vouchers = page.getByRole('button', { name: '我的提货券' });
    await expect(vouchers).toHaveText('4');
    await tab(page, '我的').tap();
    await page.getByText('重新登录').tap();
    await mall.plan('business/user/nowrite', { fail: 'refused', times: 9 });
    await signIn(page);
    await mall.forget();
    await tab(page, '生活').tap();
    await expect.poll(() => mall.calls('business/user/nowrite')).toHaveLength(1);
    await expect(vouchers).toHaveText('');
  });

  test('a page that was left while loading doesn’t show the loading layer on the next one', async ({
    page,
  }) => {
    const host = new TestHost(page);
    await host.mall.plan('business/cat/list', { delay: 2500 });
    await host.mall.plan('business/shop/list', { delay: 3000 });
    await host.open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
    await page.getByText('生活圈', { exact: true }).tap();
    await expect(page.getByText('体育西商圈')).toBeVisible();
    await page.goBack();
    await expect.poll(() => host.mall.calls('business/shop/list')).toHaveLength(1);
    await page.waitForTimeout(500);
    expect(await page.locator('[data-overlay=loading]').count()).toBe(0);
  });
});

test('the life zone loads nothing before it knows the location', async ({ page }) => {
  const { mall } = await openPage(page, '生活圈');
  await expect(page.getByText('定位失败，请检查定位权限')).toBeVisible();
  await expect(page.getByText('获取中')).toBeVisible();
  expect(await mall.calls()).toEqual([]);
  await page.context().setGeolocation({ latitude: 23.1195, longitude: 113.3245 });
  await page.context().grantPermissions(['geolocation']);
  await page.getByText('定位失败，请检查定位权限').tap();
  await expect(page.getByText('珠江新城')).toBeVisible();
  await expect(stores(page)).toHaveCount(2);
});

test('a failed search for stores is not shown as an empty result', async ({ page }) => {
  const { mall } = await openPage(page, '生活圈');
  await page.getByText('搜索美食或店铺').tap();
  const word = page.getByPlaceholder('请输入搜索关键字');
  await word.fill('茶');
  await mall.plan('business/shop/list', { fail: 'dropped' });
  await page.getByRole('button', { name: '搜索' }).tap();
  await expect(word).not.toBeFocused();
  await page.getByText('未获取到数据').tap();
  await expect(stores(page).first()).toContainText('茶');
  const [, { body }] = (await mall.calls('business/shop/list')) as [unknown, { body: object }];
  expect(body).toEqual({ lng: 0, lat: 0, keywords: '茶', bid: 0 });

  await mall.plan('business/shop/list', { delay: 700 });
  await word.fill('没有这家');
  await word.press('Enter');
  await expect(stores(page)).toHaveCount(0);
  await expect(page.getByText('没有搜索到您想要的')).toBeHidden();
  await expect(page.getByText('没有搜索到您想要的')).toBeVisible();
});

test('a store can be followed, found on the map and paid', async ({ page }) => {
  const host = await openPage(page, '附近店铺');
  const { mall } = host;
  await expect(page.getByText('老城早茶楼')).toBeVisible();
  await mall.plan('store/attention', { fail: 'refused' });
  await page.getByText('关注', { exact: true }).tap();
  await expect(toast(page)).toHaveText('关注失败');
  await expect.poll(() => mall.calls('business/shop/detail')).toHaveLength(2);
  await nothingCovers(page);
  await page.getByText('关注', { exact: true }).dblclick();
  await expect(page.getByText('已关注')).toBeVisible();
  expect(await mall.calls('store/attention')).toHaveLength(2);

  await page.getByText('导航').tap();
  await expect
    .poll(() => host.called('navigation').map(({ argument }) => argument))
    .toEqual([{ endLat: 23.132, endLng: 113.3215, endAddress: '天河区体育西路12号1楼' }]);

  await mall.act('account', { group: 2 });
  await mall.plan('user/checked/seller', { delay: 3000 });
  const loading = page.locator('[data-overlay=loading]');
  await page.getByRole('button', { name: '买单' }).tap();
  await loading.tap();
  await nothingCovers(page);
  await page.getByRole('button', { name: '买单' }).tap();
  await expect(loading).toBeVisible();
  await expect(toast(page)).toHaveText('当前账号为商家用户，无法购买');
  await expect(toast(page)).toHaveCount(0);
  await mall.act('account', { group: 0 });
  host.answers.set('QrScanPage', 'nobody');
  await page.getByRole('button', { name: '买单' }).tap();
  await expect(toast(page)).toBeVisible();
  expect(host.called('QrScanPage')).toHaveLength(1);
  expect((await mall.calls('user/store/code')).map(({ body }) => body)).toEqual([{ strkey: 'nobody' }]);
});

test('a guest who wants to pay at a store signs in first', async ({ page }) => {
  const host = await openPage(page, '附近店铺', { route: '', token: '' });
  await expect(page.getByText('老城早茶楼')).toBeVisible();
  await page.getByRole('button', { name: '买单' }).tap();
  await expect(page.getByRole('button', { name: '买单' })).toBeHidden();
  await expect(toast(page)).toHaveCount(0);
  expect(host.called('QrScanPage')).toEqual([]);
});

test('a voucher’s page shows the shopper’s like after signing in', async ({ page }) => {
  const host = new TestHost(page);
  await host.open({ route: '' }, 'dev/showcase.html#pages');
  for (const give of [false, true]) {
    const data = { goods: { goods_name: 'Schokoladentorten'.repeat(4), give }, seller: {} };
    await host.mall.plan('goods/fictitious/detail', { answer: { code: 0, data } });
  }
  await page.getByText('团购商品', { exact: true }).tap();
  const like = page.getByRole('button', { name: '点赞' });
  await expect(like).toBeInViewport({ ratio: 1 });
  const isCut = (name: Element) => name.scrollWidth > name.clientWidth;
  expect(await page.getByText('Schokolade').evaluate(isCut)).toBe(false);
  await page.getByText('立即购买').tap();
  await signIn(page);
  await expect(like).toHaveAttribute('aria-pressed', 'true');
});

test('the vouchers and the reviews of a store load page by page', async ({ page }) => {
  const { mall } = await openPage(page, '附近店铺');
  await expect(page.getByText('老城早茶楼')).toBeVisible();
  await scrollBeyondEnd(page, page.getByText('双人早茶套餐 六点一汤'));
  await expect(page.getByText('四人家庭早茶 十点两汤')).toBeAttached();
  await tab(page, '点评').tap();
  // The first review appears right below the tabs.
  await expect(page.getByText('2026-12-28')).toBeInViewport();
  await tab(page, '商品').tap();
  await expect(page.getByText('双人早茶套餐 六点一汤')).toBeInViewport();
  const [first, second] = await mall.calls('business/shop/goods');
  expect(first!.body).toEqual({ bid: 5001, page: 1, size: 10 });
  expect(second!.body).toEqual({ bid: 5001, page: 2, size: 10 });
});
