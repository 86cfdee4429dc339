import { expect, test } from '@playwright/test';
import { openModule, TestHost } from './host';
import { toast, toastShown } from './overlay';

test('an unknown route shows a page that can only be closed', async ({ page }) => {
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

  // Launch parameters with absurdly deep nesting lead to the same page.
  const params = JSON.parse('['.repeat(3000) + ']'.repeat(3000));
  await host.open({ route: 'cart', params });
  await expect(page.getByText('未知路由').first()).toBeVisible();
});

test('a first page whose code can’t be loaded shows an error', async ({ page }) => {
  await page.route(/ZelvoShoppingCartPage/, (route) => route.abort());
  const host = await openModule(page, { route: 'cart' });
  await expect(page.getByText('页面加载失败')).toBeVisible();
  await page.goBack();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
});

test('the first page uses the login in the credential store', async ({ page }) => {
  const host = new TestHost(page);
  host.credentials.set('Token', 'demo');
  await host.open({ route: 'order_list' });
  await expect(page.getByText('去支付').first()).toBeVisible();
  const calls = await host.mall.calls('user/order/list');
  expect(calls.map(({ headers }) => headers['x-mavrin-authorization'])).toEqual(['demo']);
});

test('the login in the credential store wins over the one that the app passes', async ({ page }) => {
  const host = new TestHost(page);
  // The delay (ms) leaves time for the page to load with the login that the app passes, and for a tap on it.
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

test('the module stays open until the mall has responded to a change', async ({ page }) => {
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
  // The module closes only after the shopper has had time to read the error.
  await expect(toast(page)).toHaveText('请求失败');
  await closed(0);
  await closed(1);

  // The refused changes are still on the page and can be saved again.
  await saveAndLeave({ delay: 1500 });
  await page.locator('[data-overlay=loading]').tap();
  await toastShown(page, '保存成功');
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

test('without the native app, the module opens the page named in fake/route.json', async ({ page }) => {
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
