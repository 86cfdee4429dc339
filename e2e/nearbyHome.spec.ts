import { expect, type Page, test } from '@playwright/test';
import { drag, touch } from './gestures';
import { type Launch, openPage, TestHost } from './host';
import { nothingCovers, toast, toastShown } from './overlay';
import { loginExpired } from './ownPage';
import { unreadable } from './readable';

test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 Chrome/130.0 Mobile' });

/** Opens the home page for a user with this balance and group. */
async function openHome(
  page: Page,
  account: { money: number; group?: number },
  launch: Partial<Launch> = {},
) {
  const host = new TestHost(page);
  await host.mall.act('account', account);
  await host.open({ route: 'main', token: 'demo', ...launch });
  return host;
}

test('the home page shows the account, banners and articles', async ({ page }) => {
  const host = await openHome(page, { money: 20 });
  const { mall } = host;
  await expect(page.getByText('小满')).toBeVisible();
  await expect(page.getByText('20.00', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '活动1' }).first()).toBeVisible();
  await expect(page.getByText('人看过').first()).toBeVisible();
  const calls = await mall.calls();
  expect(calls.map(({ headers }) => headers['x-mavrin-authorization'])).toEqual(calls.map(() => 'demo'));
  expect(calls.filter(({ body }) => 'token' in body)).toEqual([]);
  expect(calls.find(({ endpoint }) => endpoint === 'home/touch')?.headers.token).toBe('demo');
  expect(await mall.calls('home/user/index')).toHaveLength(1);

  // No gap appears in the blue head while the page is pulled down.
  const finger = await touch(page, page.getByText('我的账户'));
  await finger.move(0, 180);
  const colours = await page.evaluate(() =>
    Array.from({ length: 120 }, (_, y) =>
      document
        .elementsFromPoint(5, y)
        .map((element) => getComputedStyle(element).backgroundColor)
        .find((colour) => colour !== 'rgba(0, 0, 0, 0)'),
    ),
  );
  expect(new Set(colours).size).toBe(1);
  await finger.lift();
  // After the pull, the recommended articles are loaded again.
  await expect.poll(() => mall.calls('article')).toHaveLength(2);

  // The articles of the category tapped last are shown, even if an earlier answer comes after them.
  const articles = () => page.getByText('人看过').allTextContents();
  const recommended = await articles();
  await mall.plan('article', { delay: 1000 });
  await page.getByRole('tab', { name: '省钱攻略' }).tap();
  await page.getByRole('tab', { name: '探店' }).tap();
  await expect.poll(articles).not.toEqual(recommended);
  const shown = await articles();
  await page.waitForTimeout(1200);
  expect(await articles()).toEqual(shown);

  // If the articles of a category can't be loaded, those of the previous one disappear.
  await mall.plan('article', { fail: 'refused' });
  await page.getByRole('tab', { name: '活动公告' }).tap();
  await expect(page.getByText('人看过')).toHaveCount(0);

  // Switching tabs reloads only the account.
  await mall.forget();
  await page.getByRole('tab', { name: '我的' }).tap();
  await expect.poll(() => mall.calls('home/user/index')).toHaveLength(1);
  await page.getByRole('tab', { name: '首页' }).tap();
  expect(await mall.calls('home/touch')).toEqual([]);
  await page.goBack();
  await expect.poll(() => host.called('gotoLauncher')).toHaveLength(1);
  await expect(page.getByText('澄岚消费通')).toBeVisible();
});

test('the home page asks guests to sign in', async ({ page }) => {
  const host = await openHome(page, { money: 20 }, { token: '' });
  await expect(page.getByText('尚未登录')).toBeVisible();
  expect(await host.mall.calls('home/user/index')).toEqual([]);
  await page.getByText('我的账户').tap();
  await expect(page.getByText('尚未登录')).toBeHidden();

  // A shopper whose login the mall rejects is asked to sign in, too.
  for (const endpoint of ['home/user/index', 'user'])
    await host.mall.plan(endpoint, { answer: { code: 100, data: { msg: '请先登录' } } });
  await host.open({ route: 'main', token: 'old' });
  await expect(page.getByText('尚未登录')).toBeVisible();
  await host.mall.plan('home/user/index', { answer: loginExpired });
  await host.open({ route: 'main', token: 'old' });
  await toastShown(page, '用户登录信息已过期');
  await expect(page.getByText('尚未登录')).toBeVisible();
  await expect(page.getByText('手机号登录')).toHaveCount(0);

  // If the mall also refuses guests, the login isn't the cause, so it is kept.
  await host.mall.forget();
  for (const [endpoint, times] of Object.entries({ 'home/user/index': 1, user: 1, 'article/cat/list': 2 }))
    await host.mall.plan(endpoint, { fail: 'refused', times });
  await host.open({ route: 'main', token: 'demo' });
  await expect.poll(() => host.mall.calls('article/cat/list')).toHaveLength(2);
  expect(host.credentials.get('Token')).toBe('demo');

  await host.open({ route: 'main', token: 'demo' });
  // Some apps never answer if the shopper comes back without scanning a code.
  host.answers.set('QrScanPage', new Promise(() => {}));
  await page.getByRole('button', { name: '扫一扫' }).tap();
  await expect.poll(() => host.called('QrScanPage')).toHaveLength(1);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.waitForTimeout(600);
  expect(await host.mall.calls('user/store/code')).toEqual([]);

  // The shopper opens the wallet before the scanned store is known. The late answer must not open the payment page.
  host.answers.set('QrScanPage', 'store-5001');
  await host.mall.plan('user/store/code', { delay: 1500 });
  const late = page.waitForResponse(/store\/code/);
  await page.route(/MyAccountPage/, async (route) => {
    await late;
    await page.waitForTimeout(500);
    await route.continue();
  });
  await page.getByRole('button', { name: '扫一扫' }).tap();
  await page.locator('[data-overlay=loading]').tap();
  await page.getByText('我的账户').tap();
  await expect(page.getByText('钱包余额')).toBeVisible();
  await expect(page.getByText('立即支付')).toHaveCount(0);
});

test('a late response for one tab shows nothing on another', async ({ page }) => {
  const host = await openHome(page, { money: 20 });
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const ring = page.locator('[data-overlay=loading]');
  host.answers.set('QrScanPage', 'store-5001');
  let turn = () => {};
  const turned = new Promise<void>((resolve) => (turn = resolve));
  await page.route(/isfictitious|store\/code|MyAccountPage/, async (route) => {
    await turned;
    await route.continue();
  });
  await expect(page.getByText('人看过').first()).toBeVisible();
  await nothingCovers(page);
  for (const [name, endpoint] of [
    ['活动1', /isfictitious/],
    ['扫一扫', /store\/code/],
  ] as const) {
    const asked = page.waitForRequest(endpoint);
    await page.getByRole('button', { name }).first().tap();
    await asked;
  }
  await ring.tap();
  await page.getByText('我的账户').tap();
  await expect(page.locator('[data-coming]')).toBeVisible();
  await host.mall.plan('home/user/index', { fail: 'refused', times: 9 });
  await tab('我的').tap();
  await expect(page.locator('[data-coming]')).toHaveCount(0);
  await expect(page.getByText('收货地址')).toBeVisible();
  await expect(ring).toHaveCount(0);
  turn();
  await page.waitForTimeout(1500);
  await expect(page.locator('[data-route]')).toHaveCount(1);
  await expect(ring).toHaveCount(0);
  await expect(toast(page)).toHaveCount(0);
});

test('retrying the list of class hours also loads their total', async ({ page }) => {
  const isApi = /\/api\?/;
  await page.route(isApi, (route) => route.abort());
  await openPage(page, '我的课时');
  const again = page.getByText('未获取到数据');
  await again.waitFor();
  await page.unroute(isApi);
  await again.tap();
  await expect(page.getByText('我的总课时').locator('..')).not.toContainText('0.00');
});

test('a balance that couldn’t be loaded is shown as --, not as 0.00', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.act('account', { money: 1286.5 });
  await mall.plan('home/user/index', { fail: 'refused', times: 3 });
  await mall.plan('user/account/log', { fail: 'refused', times: 3 });
  await host.open({ route: 'main', token: 'demo' });
  const unknown = page.getByText('--', { exact: true });
  await expect(unknown).toHaveCount(2);
  await nothingCovers(page);
  await page.getByText('我的账户').tap();
  await expect(unknown.last()).toBeVisible();
  await nothingCovers(page);
  await page.getByText('未获取到数据').tap();
  await expect(page.getByText('1286.50', { exact: true }).last()).toBeVisible();
  await expect(page.getByText('消费金发放').first()).toBeVisible();
  await expect(unknown).toHaveCount(0);
});

test('a newer version of the app is offered', async ({ page }) => {
  const host = new TestHost(page);
  host.answers.set('AppVersion', '1.10.0');
  const update = {
    content: '修复了一些问题',
    is_true: 0,
    device: '2.0.0',
    url: 'https://example.com/',
    is_update: 1,
  };
  await host.mall.plan('app/device', { answer: { code: 0, data: update } });
  await host.open({ route: 'main', token: 'demo' });
  await expect(page.getByText('发现新版本')).toBeVisible();
  await page.getByText('取消').tap();
  await expect(page.getByText('发现新版本')).toBeHidden();
});

test('a merchant can keep turning the date wheel while the income is loading', async ({ page }) => {
  const { mall } = await openHome(page, { money: 100, group: 2 }, { skin_mode: 'night' });
  await page.getByText('我的账户', { exact: true }).tap();
  await page.getByText('统计', { exact: true }).tap();
  await page.getByRole('button', { name: '开始日期' }).tap();
  await expect(page.getByText('关闭', { exact: true })).toBeVisible();
  expect(await unreadable(page)).toEqual([]);
  await mall.plan('seller/order/fictitious', { delay: 1500 });
  const wheel = (column: number) => page.getByRole('dialog').locator('[data-wheel]').nth(column);
  await drag(page, wheel(0), 0, 64);
  await expect.poll(() => mall.calls('seller/order/fictitious')).toHaveLength(2);
  await page.waitForTimeout(300);
  await drag(page, wheel(0), 0, 32);
  await expect.poll(() => mall.calls('seller/order/fictitious')).toHaveLength(3);
  await page.getByText('关闭', { exact: true }).tap();
  const year = new Date().getFullYear();
  const asked = (await mall.calls('seller/order/fictitious')).map(({ body }) =>
    parseInt(body.start_time, 10),
  );
  expect(asked).toEqual([year, year - 2, year - 3]);
  await expect(page.getByText('0.00', { exact: true })).toBeHidden();
});

test('a merchant’s withdrawal is sent only once, with the amount shown in the field', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.act('account', { money: 100, group: 2 });
  await mall.plan('home/user/index', { delay: 700 });
  await host.open({ route: 'main', token: 'demo' });
  // Even if the account is still loading, the tap opens a merchant's wallet.
  await page.getByText('我的账户', { exact: true }).tap();
  await page.getByText('提现', { exact: true }).tap();
  const amount = page.getByPlaceholder('请输入提现金额');
  const withdraw = async () => {
    await page.getByText('确定提现').tap();
    await page.getByText('确定', { exact: true }).tap();
  };
  await page.getByText('确定提现').tap();
  await expect(toast(page)).toHaveText('请输入提现金额');
  await amount.fill('.5');
  await page.getByText('确定提现').tap();
  await expect(page.getByRole('dialog')).toContainText('确认要将金额.5元提现');
  await page.getByText('取消').tap();
  await amount.clear();
  await amount.pressSequentially('12.345');
  await mall.plan('user/account/withdrawal', { delay: 1500 });
  await withdraw();
  // After tapping the loading layer away, another tap on the button doesn't ask again.
  await page.locator('[data-overlay=loading]').tap();
  await page.getByText('确定提现').tap();
  await page.waitForTimeout(300);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('提交成功，请耐心等待审核！')).toBeVisible();
  await page.goBack();
  await expect(amount).toBeHidden();
  await expect(page.getByText('87.66').last()).toBeVisible();
  expect((await mall.calls('user/account/withdrawal')).map(({ body }) => body)).toEqual([
    { amount: '12.34', card_id: 71 },
  ]);

  // The mall accepts the next withdrawal too, but its answer is lost. The records show it, and nothing is sent again.
  await page.getByText('提现', { exact: true }).tap();
  await page.getByText('全部').tap();
  await expect(amount).toHaveValue('87.66');
  await mall.plan('user/account/withdrawal', { fail: 'lost' });
  await withdraw();
  await mall.plan('user/account/log', { delay: 1000, times: 2 });
  await page.getByText('查看记录').tap();
  // The form has closed, so that it can't send the same again, and the wallet hasn't been opened a second time.
  await expect(amount).toBeHidden();
  await expect(page.getByText('钱包余额')).toHaveCount(1);
  await expect(page.getByRole('tab', { name: '提现记录' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('审核中')).toHaveCount(2);
  await expect(page.getByText('0.00', { exact: true }).last()).toBeVisible();
  expect(await mall.calls('user/account/withdrawal')).toHaveLength(2);
  await mall.act('account', { money: 100 });
  await page.getByText('提现', { exact: true }).tap();
  await amount.fill('60');
  await page.getByText('确定提现').tap();
  await page.getByText('仍要提交').tap();
  await expect(page.getByText('提交成功，请耐心等待审核！')).toBeVisible();
  await page.goBack();

  // If the shopper is already typing the next amount, a toast shows the result instead of a dialog.
  await mall.act('account', { money: 100 });
  await page.getByText('提现', { exact: true }).tap();
  await amount.fill('30');
  await mall.plan('user/account/withdrawal', { delay: 2000 });
  await withdraw();
  await expect.poll(() => mall.calls('user/account/withdrawal')).toHaveLength(4);
  await page.goBack();
  await page.getByText('提现', { exact: true }).tap();
  await amount.fill('20');
  await toastShown(page, '提现30元提交成功，请耐心等待审核！');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(amount).toHaveValue('20');

  // The pending amount appears as soon as the account has been reloaded.
  await mall.plan('home/user/index', { delay: 2000, times: 9 });
  for (const form of [amount, page.getByText('提现记录')]) {
    await page.goBack();
    await expect(form).toBeHidden();
  }
  await page.locator('[data-overlay=loading]').tap();
  await page.getByText('待入账金额').tap();
  const sum = page.locator('[data-route]').last().getByText('待入账金额').last().locator('..');
  await expect(sum).toHaveText('待入账金额--');
  await expect(sum).toHaveText(/\.\d\d$/);
});
