import { expect, test } from '@playwright/test';
import { openModule, TestHost } from './host';
import { toast, told } from './overlay';

test('a page that the module does not know can only be left: the app closes it', async ({ page }) => {
  const lines: string[] = [];
  page.on('console', (line) => lines.push(line.text()));
  const host = await openModule(page, {
    route: 'nowhere',
    token: 'a secret',
    api_key: 'another secret',
    user_info: { access_token: 'third secret' },
  });
  await expect(page.getByText('未知路由').first()).toBeVisible();
  await page.getByRole('button').first().tap();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  expect(lines.join()).toContain('nowhere');
  expect(lines.join()).not.toContain('secret');
  expect(await page.evaluate(() => window.zelvoHost?.launchText)).toBeUndefined();

  await host.open({ route: 'nowhere', locale: { languageCode: 'en' } });
  await expect(page.getByText('Unknown Route').first()).toBeVisible();

  // Nor does it start with what nobody can have meant.
  const params = JSON.parse('['.repeat(3000) + ']'.repeat(3000));
  await host.open({ route: 'cart', params });
  await expect(page.getByText('未知路由').first()).toBeVisible();
});

test('a start whose page does not arrive says so, and ends with the back key', async ({ page }) => {
  await page.route(/ZelvoShoppingCartPage/, (route) => route.abort());
  const host = await openModule(page, { route: 'cart' });
  await expect(page.getByText('页面加载失败')).toBeVisible();
  await page.goBack();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
});

test('a login that only the protected store knows serves the first page too', async ({ page }) => {
  const host = new TestHost(page);
  host.credentials.set('Token', 'demo');
  await host.open({ route: 'order_list' });
  await expect(page.getByText('去支付').first()).toBeVisible();
  const calls = await host.mall.calls('user/order/list');
  expect(calls.map(({ headers }) => headers['x-mavrin-authorization'])).toEqual(['demo']);
});

test('what is shown belongs to the login of the protected store, whoever the app has named', async ({
  page,
}) => {
  const host = new TestHost(page);
  // Long enough for the first page to come for whom the app has named, and for a tap there.
  host.storeTime = 4000;
  const opened = host.open({ route: 'MyBarterOrderPage', token: 'neighbour' });
  host.credentials.set('Token', 'demo');
  await opened;
  await page.getByText('换入').first().tap();
  await expect(page.locator('[data-route]')).toHaveCount(2);
  await expect(page.locator('[data-route]')).toHaveCount(1);
  await expect(page.getByText('同意')).toBeVisible();
  const calls = await host.mall.calls('barter/order/list');
  expect(calls.map(({ headers }) => headers['x-mavrin-authorization'])).toEqual(['neighbour', 'demo']);
});

test('who leaves is kept until the mall has heard of what was set, unless he goes on or asks again', async ({
  page,
}) => {
  const host = await openModule(page, { route: 'MyNeedsPage', token: 'demo' });
  const closed = async (times: number) => {
    await expect.poll(() => host.called('SystemNavigator.pop').length).toBe(times);
    await page.waitForTimeout(300);
    expect(host.called('SystemNavigator.pop')).toHaveLength(times);
  };
  const saveAndLeave = async (plan: Parameters<typeof host.mall.plan>[1]) => {
    await host.mall.plan('barter/my/upneeds', plan);
    await page.getByText('保存', { exact: true }).tap();
    await page.goBack();
    await closed(host.called('SystemNavigator.pop').length);
  };
  const edit = page.getByText('编辑', { exact: true });
  await edit.tap();
  await saveAndLeave({ delay: 1500, fail: 'refused' });
  // It would be no good if nobody could read that.
  await expect(toast(page)).toHaveText('请求失败');
  await closed(0);
  await closed(1);

  // What was refused is still there to be saved.
  await saveAndLeave({ delay: 1500 });
  await page.locator('[data-overlay=loading]').tap();
  await told(page, '保存成功');
  await closed(1);
  await page.goBack();
  await closed(2);

  await edit.tap();
  await saveAndLeave({ fail: 'silent' });
  await page.goBack();
  await page.goBack();
  await closed(3);
});

test('the answer to the privacy question reaches the app', async ({ page }) => {
  const host = await openModule(page, { route: 'privacy', app_name: '橙子商城' });
  await expect(page.getByText('橙子商城')).toBeVisible();
  await page.getByText('同意', { exact: true }).tap();
  await page.getByText('不同意', { exact: true }).tap();
  await expect.poll(() => host.calls.map((call) => call.method)).toEqual(['PrivacyAgree', 'Exit']);
});

test('without the native app, the page of the development launch follows the one for unknown routes', async ({
  page,
}) => {
  let release!: () => void;
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route('**/fake/route.json', async (route) => {
    await released;
    await route.continue();
  });
  await page.goto('index.html');
  await expect(page.getByText('未知路由').first()).toBeVisible();
  release();
  await expect(page.getByText('浏览足迹')).toBeVisible();
});
