import { expect, type Page, test } from '@playwright/test';
import { tapTwice } from './gestures';
import { openModule, openPage, TestHost } from './host';
import { nothingCovers, toast, toastShown } from './overlay';
import { askForCode, button, fill, loginExpired, openOwnPage, reopenOwnPage, signIn, user } from './ownPage';

test('a login with an SMS code is still valid after a restart', async ({ page }) => {
  const host = await openOwnPage(page, '');
  await user(page).tap();
  // If no answer comes, the shopper can retry immediately.
  await fill(page, { 请输入手机号: '13800138000', 请输入验证码: '000000' });
  await host.mall.plan('send/sms', { fail: 'silent' });
  await button(page, '获取验证码').tap();
  await page.locator('[data-overlay=loading]').tap();
  await askForCode(page);
  await host.mall.plan('user/newlogin', { fail: 'silent' });
  await button(page, '登录').tap();
  await page.locator('[data-overlay=loading]').tap();
  await button(page, '登录').tap();
  await expect(toast(page)).toHaveText('验证码错误');
  expect(host.credentials.get('Token')).toBeFalsy();
  await nothingCovers(page);

  await fill(page, { 请输入验证码: '123456' });
  await host.mall.forget();
  await tapTwice(button(page, '登录'));
  await expect(user(page)).toContainText('小满');
  const calls = await host.mall.calls();
  expect(calls.filter(({ endpoint }) => endpoint === 'user/newlogin').map(({ body }) => body)).toEqual([
    { user_name: '13800138000', type: '1', code: '123456' },
  ]);
  const token = host.credentials.get('Token');
  expect(token).toMatch(/^login-/);
  expect(calls.at(-1)!.headers['x-mavrin-authorization']).toBe(token);

  await host.open({ route: 'main' });
  await reopenOwnPage(page);
  await expect(user(page)).toContainText('小满');
});

test('a slow login succeeds even if a second attempt with the same code is refused', async ({ page }) => {
  const { mall } = await openOwnPage(page, '');
  await user(page).tap();
  await fill(page, { 请输入手机号: '13800138000', 请输入验证码: '123456' });
  await askForCode(page);
  await mall.plan('user/newlogin', { delay: 2000 });
  await mall.plan('user/newlogin', { answer: { code: 1, data: { msg: '验证码错误' } } });
  await button(page, '登录').tap();
  await page.locator('[data-overlay=loading]').tap();
  await button(page, '登录').tap();
  await expect(user(page)).toContainText('小满');
});

test('in an app without a credential store, the app’s login replaces the one made in the module', async ({
  page,
}) => {
  const host = new TestHost(page);
  host.storeTime = undefined;
  await host.open({ route: 'main' });
  await reopenOwnPage(page);
  await user(page).tap();
  await signIn(page);
  await expect(user(page)).toContainText('小满');

  // The module keeps its own login until the app passes one.
  for (const [token, login] of [
    ['', /^login-/],
    ['neighbour', /^neighbour$/],
  ] as const) {
    await host.mall.forget();
    await host.open({ route: 'main', token });
    await reopenOwnPage(page);
    await expect(user(page)).toContainText('小满');
    expect((await host.mall.calls()).at(-1)!.headers['x-mavrin-authorization']).toMatch(login);
  }
  await host.open({ route: 'main' });
  await reopenOwnPage(page);
  await expect(user(page)).toContainText('点击登陆');
});

test('a slow credential store doesn’t undo a login', async ({ page }) => {
  const host = new TestHost(page);
  host.storeTime = 4000;
  await host.open({ route: 'main' });
  await reopenOwnPage(page);
  await user(page).tap();
  await signIn(page);
  await page.getByText('收货地址').tap();
  await expect(page.getByText('林建国')).toBeVisible();
  // Once the store has saved the new login, it has also answered the read at startup.
  await expect.poll(() => host.credentials.get('Token')).toMatch(/^login-/);
  await expect(page.getByText('林建国')).toBeVisible();
});

test('the shopper is signed out only if the mall refuses their current login', async ({ page }) => {
  const { mall, credentials } = await openOwnPage(page);
  await page.waitForTimeout(500); // by now the stored login has been read
  await mall.forget();
  await mall.plan('user', { fail: 'dropped' });
  await reopenOwnPage(page);
  await expect.poll(() => mall.calls('user')).toHaveLength(1);
  await nothingCovers(page);
  await expect(user(page)).toContainText('小满');
  expect(credentials.get('Token')).toBe('demo');

  // If the mall also refuses guests, the login isn't the cause, so it is kept.
  for (const endpoint of ['user', 'article/cat/list']) await mall.plan(endpoint, { fail: 'refused' });
  await reopenOwnPage(page);
  await expect.poll(() => mall.calls('article/cat/list')).toHaveLength(1);
  await page.waitForTimeout(300);
  expect(credentials.get('Token')).toBe('demo');

  const refusal = { code: 100, data: { msg: '请先登录' } };
  await mall.plan('user', { delay: 3000, answer: refusal });
  await reopenOwnPage(page);
  const refused = page.waitForTimeout(3500);
  await page.getByText('重新登录').tap();
  await expect(user(page)).toContainText('未登录');
  await signIn(page);
  await refused;
  await expect(user(page)).toContainText('小满');
  expect(credentials.get('Token')).toMatch(/^login-/);

  await mall.plan('user', { delay: 5000, answer: refusal });
  await reopenOwnPage(page);
  await user(page).tap();
  await expect(user(page)).toContainText('未登录');
  // The profile page has closed, too.
  await expect(page.getByText('退出登录')).toHaveCount(0);
  await expect(page.getByText('商城订单').locator('../..')).not.toContainText('5');
  expect(credentials.get('Token')).toBe('');
});

test('unfollowing a store with an expired login leads to the login page', async ({ page }) => {
  const { mall } = await openPage(page, '店铺', { route: '', token: 'old' });
  await mall.plan('store/attention', { answer: loginExpired });
  await page.getByText('已关注').tap();
  await toastShown(page, '用户登录信息已过期');
  await expect(page.getByText('手机号登录')).toBeVisible();
});

test('after an expired login the shopper signs in and continues on the same page', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  const tryTwice = async (endpoint: string, text: string) => {
    await mall.plan(endpoint, { answer: loginExpired });
    await button(page, text).tap();
    await toastShown(page, '用户登录信息已过期');
    await signIn(page);
    await button(page, text).tap();
  };
  await page.getByText('店铺关注').tap();
  await tryTwice('store/attention', '取消关注');
  await expect(page.getByText('暂未关注店铺')).toBeVisible();
  await page.goBack();

  await page.getByText('手机号管理').tap();
  await page.getByText('修改绑定手机号').tap();
  await fill(page, { 请输入手机号: '13711112222', 请输入验证码: '123456' });
  await askForCode(page);
  await tryTwice('user/update/mobile', '确定');
  await expect(page.getByText('137****2222')).toBeVisible();
});

test('after a new login, lists and records show nothing that was loaded before it', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'order_list', token: 'demo' });
  const orders = page.locator('[data-order]');
  await expect(orders).toHaveCount(10);
  await mall.plan('user/order/list', { answer: loginExpired });
  await page.getByRole('tab', { name: '待收货' }).tap();
  await signIn(page);
  await expect(orders).toHaveCount(5);

  await mall.plan('user/order/detail', { answer: loginExpired });
  await orders.first().tap();
  await signIn(page);
  await expect(page.getByText('订单编号')).toBeVisible();

  for (const endpoint of ['user/order/confirm', 'user/order/detail'])
    await mall.plan(endpoint, { answer: loginExpired });
  await button(page, '确认收货').last().tap();
  await expect(page.getByText('密码登录').first()).toBeVisible();
  await mall.plan('user/order/detail', { fail: 'dropped' });
  await signIn(page);
  await expect(page.getByText('订单详情')).toBeVisible();
  await expect(page.getByText('订单编号')).toHaveCount(0);

  await mall.plan('user/order/list', { fail: 'dropped', times: 9 });
  await page.goBack();
  await expect(page.getByText('未获取到数据')).toBeVisible();
  await expect(orders).toHaveCount(0);
  // The tab that was shown earlier has dropped its rows, too.
  await page.getByRole('tab', { name: '全部' }).tap();
  await nothingCovers(page);
  await expect(orders).toHaveCount(0);
});

test('a shopper with an expired login can cancel the login page', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'order_list', token: 'demo' });
  await expect(page.locator('[data-order]')).toHaveCount(10);
  await mall.plan('user/order/confirm', { answer: loginExpired });
  await mall.plan('user/order/list', { answer: loginExpired, delay: 500 });
  await page.getByText('确认收货').first().tap();
  const login = page.getByText('密码登录').first();
  await expect(login).toBeVisible();
  await page.waitForTimeout(1000);
  await page.goBack();
  await page.waitForTimeout(1000);
  await expect(login).toBeHidden();
});

// One page of each kind, with its first request and a text that only signed-in shoppers see.
for (const [name, endpoints, content] of [
  ['Orders', /user\/order\/list/, '云杉 S7 全面屏手机 8GB+256GB 雾蓝'],
  ['支付密码', /=user$/, '138****000'],
  ['买单', /home\/user\/index/, '我的余额1286.50'],
  // The balance is loaded in the background, and its request is the first to be refused.
  ['钱包', /home\/user\/index|user\/account\/log/, '1286.50'],
  ['邀请好友', /invite\/user/, 'XM8801'],
  ['Start an exchange', /address\/list/, '林小满'],
] as const)
  test(`${name}: after an expired login, signing in loads the page’s data`, async ({ page }) => {
    await page.route(endpoints, (route) =>
      route.request().headers()['x-mavrin-authorization'] === 'old'
        ? route.fulfill({ json: loginExpired })
        : route.continue(),
    );
    await openPage(page, name, { route: '', token: 'old' });
    await toastShown(page, '用户登录信息已过期');
    await signIn(page);
    await expect(page.getByText(content).first()).toBeVisible();
  });

for (const token of ['', 'old'])
  test(`a public list is not reloaded when ${token ? 'a shopper with an expired login' : 'a guest'} signs in`, async ({
    page,
  }) => {
    const { mall } = await openPage(page, '附近店铺', { route: '', token });
    const voucher = page.getByText('双人早茶套餐 六点一汤');
    await expect(voucher).toBeVisible();
    if (token) await mall.plan('store/attention', { answer: loginExpired });
    await (token ? page.getByText('关注', { exact: true }) : voucher).tap();
    await signIn(page);
    // The store is reloaded, because the answer says whether the shopper follows it.
    await expect.poll(async () => (await mall.calls('business/shop/detail')).length).toBeGreaterThan(1);
    await expect(voucher).toBeVisible();
    expect(await mall.calls('business/shop/goods')).toHaveLength(1);
  });

async function fillInNewAccount(page: Page, name: string, passwordAgain: string) {
  const host = await openOwnPage(page, '');
  await user(page).tap();
  await page.getByText('密码登录').first().tap();
  await page.getByText('立即注册').tap();
  await fill(page, { 请输入绑定手机号: '13711112222', 请输入验证码: '123456' });
  await fill(page, { 请设置账号: name, 请设置密码: 'first-one', 请再次输入密码: passwordAgain });
  await askForCode(page);
  return host;
}

test('a shopper can register, and reset a forgotten password', async ({ page }) => {
  const name = 'xiaoming-who-has-a-very-long-name';
  const { mall } = await fillInNewAccount(page, name, 'first');
  await button(page, '注册').tap();
  await toastShown(page, '两次输入的密码不同，请确认');
  await fill(page, { 请再次输入密码: 'first-one' });
  await mall.plan('user/signup', { delay: 1000 });
  await button(page, '注册').tap();

  // Registering also signs the shopper in.
  await expect(page.getByText('忘记密码')).toBeVisible();
  expect((await mall.calls('user/signup')).map(({ body }) => body)).toEqual([{ mobile: '13711112222' }]);
  await page.goBack();
  await expect(user(page)).toContainText(name);
  for (const icon of ['购物车', '消息'])
    expect((await button(page, icon).locator('img').boundingBox())!.width).toBe(27);

  await page.getByText('重新登录').tap();
  await page.getByText('密码登录').first().tap();
  await page.waitForTimeout(500);
  await page.getByText('忘记密码').tap();
  await fill(page, { 请输入绑定手机号: '13711112222', 请输入验证码: '123456' });
  await fill(page, { 请设置新密码: 'second-one', 请再次输入新密码: 'second-one' });
  await button(page, '去登陆').tap();
  await toastShown(page, '密码重置成功');
  // The latest login counts, even if an earlier one is answered after it.
  await mall.plan('user/newlogin', { delay: 2000 });
  await fill(page, { 请输入账号: 'linxiaoman', 请输入密码: 'abc12345' });
  await button(page, '登录').tap();
  await expect.poll(() => mall.calls('user/newlogin')).toHaveLength(1);
  const late = page.waitForTimeout(2500);
  await page.goBack();
  await user(page).tap();
  await signIn(page, name, 'second-one');
  await late;
  await expect(user(page)).toContainText(name);
});

test('a new account works even if the response to its registration was lost', async ({ page }) => {
  const { mall } = await fillInNewAccount(page, 'xiaoming', 'first-one');
  await mall.plan('user/register', { fail: 'lost' });
  await button(page, '注册').tap();
  await toastShown(page, '网络异常，注册可能已成功，请先尝试登录');
  await button(page, '登录').tap();
  await expect(user(page)).toContainText('xiaoming');
});

test('a pay password can be set only after a phone number has been added', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  await mall.act('phone/forget');
  await reopenOwnPage(page);
  // The page shows that there is no number even if this check fails.
  await mall.plan('user/checked/phone', { fail: 'status' });
  await page.getByText('手机号管理').tap();
  await button(page, '绑定手机号').tap();
  await page.getByText('取消').tap();
  await page.getByText('安全设置').tap();
  await page.getByText('支付密码').tap();
  await page.getByText('去设置').tap();
  await fill(page, { 请输入手机号: '13711112222', 请输入验证码: '123456' });
  await askForCode(page);
  await page.getByText('确定', { exact: true }).tap();

  await expect(page.getByText('137****222')).toBeVisible();
  await nothingCovers(page);
  const submit = button(page, '确定修改');
  await fill(page, { 请输入验证码: '123456' });
  await submit.tap();
  await toastShown(page, '请输入密码');
  await fill(page, { 请输入密码: '246810', 请再次输入新密码: '246811' });
  await submit.tap();
  await toastShown(page, '两次输入的密码不一致，请确认');
  expect(await mall.calls('user/password')).toEqual([]);
  await fill(page, { 请再次输入新密码: '246810' });
  await submit.tap();
  await expect(submit).toBeHidden();
  expect((await mall.calls('user/password')).map(({ body }) => body)).toEqual([
    { password: '246810', phone: '13711112222', code: '123456', type: '1' },
  ]);
});

test('the page for the pay password offers to add a missing phone number', async ({ page }) => {
  const host = await openPage(page, '安全设置');
  await host.mall.act('phone/forget');
  await page.goBack();
  await page.getByText('支付密码', { exact: true }).tap();
  await page.getByText('绑定手机号').tap();
  await fill(page, { 请输入手机号: '13711112222' });
  await page.getByPlaceholder('请输入验证码').last().fill('123456');
  await page.getByRole('dialog').getByText('获取验证码').tap();
  await expect(page.getByText(/^重新获取5\d$/)).toBeVisible();
  await page.getByText('确定', { exact: true }).tap();
  await expect(page.getByText('137****222')).toBeVisible();
});

test('SMS codes go to a new phone number even if the response to the change was lost', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  await page.getByText('手机号管理').tap();
  await page.getByText('修改绑定手机号').tap();
  await fill(page, { 请输入手机号: '13711112222', 请输入验证码: '123456' });
  await askForCode(page);
  await mall.plan('user/update/mobile', { fail: 'lost' });
  await page.getByText('确定', { exact: true }).tap();
  await button(page, '查看手机号').tap();
  await expect(page.getByText('137****2222')).toBeVisible();
  await page.goBack();
  await page.getByText('安全设置').tap();
  await page.getByText('支付密码').tap();
  await askForCode(page);
  expect((await mall.calls('send/sms')).at(-1)!.body.mobile_phone).toBe('13711112222');
});
