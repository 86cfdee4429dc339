import { expect, test } from '@playwright/test';
import { drag, scrollBeyondEnd, tapTwice } from './gestures';
import { openModule, TestHost } from './host';
import { nothingCovers, toastShown } from './overlay';
import { button } from './ownPage';

const user_info = { id: 8801, nick_name: '小满', user_points: 3520, is_bind_mobile: 1 };

test('a recharge uses the amount that was in the field when the button was tapped', async ({ page }) => {
  const host = await openModule(page, { route: 'user_account_deposit', token: 'demo', user_info });
  const { mall } = host;
  await expect(page.getByText('充值账户：小满')).toBeVisible();
  const choose = async (way: string) => {
    await page.getByText('充值方式').tap();
    await page.getByRole('dialog').getByText(way).tap();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  for (const way of ['支付宝', '微信支付']) await choose(way);
  const amount = page.getByPlaceholder('请输入充值金额');
  await amount.fill('12.5 元');
  await mall.plan('user/account/deposit', { delay: 2500 });
  await tapTwice(button(page, '充值'));
  await page.locator('[data-overlay=loading]').tap();
  await choose('支付宝');
  await amount.fill('99');
  await expect.poll(() => host.called('PaymentRechargePage')).toHaveLength(1);
  // The app has answered, but its page doesn't cover the module yet.
  await page.waitForTimeout(700);
  await button(page, '充值').dispatchEvent('click');
  expect(host.called('PaymentRechargePage')[0]!.argument).toEqual({
    ...{ paymentId: '4', accountId: expect.stringMatching(/^\d+$/), amount: '12.5', payCode: 'pay_wxpay' },
  });
  expect((await mall.calls('user/account/deposit')).map(({ body }) => body)).toEqual([
    { token: 'demo', amount: '12.5', payment_id: 4 },
  ]);

  // Nothing is paid before the app's page opens, so the shopper can simply try again after a failure.
  await mall.plan('user/account/deposit', { fail: 'lost' });
  await expect(async () => {
    await button(page, '充值').tap();
    await toastShown(page, '请求失败');
  }).toPass();
  await button(page, '充值').tap();
  await expect.poll(() => host.called('PaymentRechargePage')).toHaveLength(2);
});

test('a recharge waits for the list of payment methods', async ({ page }) => {
  const host = new TestHost(page);
  const sent = async () => (await host.mall.calls('user/account/deposit')).map(({ body }) => body.payment_id);
  await host.mall.plan('shop/payment', { fail: 'dropped', times: 2 });
  await host.open({ route: 'user_account_deposit', token: 'demo', user_info });
  await toastShown(page, '请求失败');
  // Replacing the first digit doesn't change the others.
  const amount = page.getByPlaceholder('请输入充值金额');
  await amount.fill('100');
  await amount.press('Home');
  await amount.press('Delete');
  await amount.pressSequentially('2');
  await button(page, '充值').tap();
  await toastShown(page, '请求失败');
  expect(await sent()).toEqual([]);
  await host.mall.plan('shop/payment', { delay: 700 });
  await button(page, '充值').tap();
  await expect.poll(sent).toEqual([4]);
  expect((await host.mall.calls('user/account/deposit'))[0]!.body.amount).toBe('200');

  await host.mall.plan('shop/payment', { delay: 700, answer: { code: 0, data: { payment: [] } } });
  await page.reload();
  await button(page, '充值').tap();
  await expect.poll(sent).toEqual([4, 0]);
});

test('the balance includes a recharge when the shopper returns to it', async ({ page }) => {
  const host = await openModule(page, { route: 'account_balance', token: 'demo' });
  const { mall } = host;
  await expect(page.getByText('￥1286.50')).toBeVisible();
  await button(page, '充值').tap();
  await mall.act('account', { money: 1300 });
  await page.goBack();
  await expect(page.getByText('￥1300.00')).toBeVisible();

  // A recharge that was requested on a page that has closed is never paid: the next page sends its own request.
  const recharge = async () => {
    await button(page, '充值').tap();
    await page.getByPlaceholder('请输入充值金额').fill('50');
    await button(page, '充值').last().tap();
  };
  await mall.plan('user/account/deposit', { delay: 1500 });
  await recharge();
  await expect.poll(() => mall.calls('user/account/deposit')).toHaveLength(1);
  await page.goBack();
  await recharge();
  await expect.poll(() => host.called('PaymentRechargePage')).toHaveLength(1);
  await page.waitForTimeout(1500);
  expect(host.called('PaymentRechargePage')).toHaveLength(1);
  await page.goBack();
  await page.getByText('总金额').tap();
  await expect(page.getByText('*****')).toBeVisible();
});

test('a withdrawal can’t exceed the balance and is sent only once', async ({ page }) => {
  const host = await openModule(page, { route: 'user_account_withdraw', token: 'demo', user_info });
  const { mall } = host;
  const amount = page.getByPlaceholder('请输入提现金额');
  const sent = async () => (await mall.calls('user/account/raply')).map(({ body }) => body.amount);
  await expect(page.getByText('48小时到账')).toBeVisible();
  for (const [text, fault] of [
    ['', '提现金额不能为空'],
    ['99.99', '提现不能低于100'],
    ['1286.51', '输入的金额不能超过余额!'],
  ] as const) {
    await amount.fill(text);
    await button(page, '提现').tap();
    await toastShown(page, fault);
  }
  await page.getByText('全部提现').tap();
  await expect(amount).toHaveValue('1286.5');
  expect(await sent()).toEqual([]);

  await amount.fill('1000');
  // Reloading the balance fails twice, and then waits for a tap.
  await mall.plan('user', { fail: 'dropped', times: 2 });
  await tapTwice(button(page, '提现'));
  await toastShown(page, '提现申请已提交');
  await expect(page.getByText('林小满（6222）')).toBeVisible();
  await page.getByText('完成').tap();
  await toastShown(page, '请求失败');
  await expect(amount).toHaveValue('0');
  await mall.plan('user', { delay: 4000 });
  await page.getByText('未获取到数据').tap();
  // An amount that is typed while the balance is loading isn't overwritten.
  for (const [typed, tapped] of [
    ['200', button(page, '提现')],
    ['0', page.getByText('全部提现')],
  ] as const) {
    await amount.fill(typed);
    await tapped.tap();
    await page.locator('[data-overlay=loading]').tap();
  }
  await amount.pressSequentially('150');
  await expect(page.getByText('￥286.50')).toBeVisible();
  await nothingCovers(page);
  await expect(amount).toHaveValue('150');

  await mall.plan('user/account/raply', { fail: 'lost' });
  await mall.plan('user/account/record', { fail: 'dropped' });
  await button(page, '提现').tap();
  await page.getByText('查看申请记录').tap();
  await expect(page.getByRole('tab', { name: '提现' })).toHaveAttribute('aria-selected', 'true');
  await toastShown(page, '请求失败');
  await page.goBack();
  await expect(page.getByText('￥136.50')).toBeVisible();
  await amount.fill('100');
  await button(page, '提现').tap();
  await page.getByText('查看申请记录').tap();
  await expect(page.getByRole('tab', { name: '提现' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('150.00')).toBeVisible();
  await page.getByText('150.00').tap();
  await expect(page.getByText('提现详情')).toBeVisible();
  await page.goBack();
  await page.goBack();
  await expect(page.getByText('￥136.50')).toBeVisible();
  await mall.plan('user/account/raply', { delay: 1500 });
  await amount.fill('100');
  await button(page, '提现').tap();
  await page.getByText('仍要提交').tap();
  await amount.fill('120');
  await tapTwice(button(page, '提现'));
  await expect(page.getByText('￥100', { exact: true })).toBeVisible();
  expect(await sent()).toEqual(['1000', '150', '100']);
});

test('leaving before the account has loaded cancels the withdrawal', async ({ page }) => {
  const host = new TestHost(page);
  await host.mall.plan('user', { delay: 1500 });
  await host.open({ route: 'user_account_withdraw', token: 'demo', user_info });
  await page.getByPlaceholder('请输入提现金额').fill('150');
  await button(page, '提现').tap();
  await page.goBack();
  await toastShown(page, '已返回，没有提交');
  expect(await host.mall.calls('user/account/raply')).toEqual([]);
});

test('withdrawing requires a verified identity', async ({ page }) => {
  const host = await openModule(page, { route: 'user_account_withdraw', token: 'demo', user_info });
  const { mall } = host;
  await mall.act('identity', { status: 0 });
  await page.reload();
  await page.getByText('去实名认证').tap();
  const submit = button(page, '提交');
  const forms = async () => (await mall.calls('user/account/realname/verify')).map(({ body }) => body);

  await submit.tap();
  await toastShown(page, '请输入真实姓名');
  await page.getByLabel('真实姓名').fill('林小满');
  await page.getByLabel('身份证号码').fill('110105');
  await page.getByLabel('银行名称').fill('江南银行');
  await page.getByLabel('银行卡号').fill('6222 0000 1111 2222');
  await submit.tap();
  await toastShown(page, '请上传身份证照片');
  for (const side of ['身份证正面', '身份证反面']) {
    await button(page, side).tap();
    const chooser = page.waitForEvent('filechooser');
    await page.getByText('我的相册').tap();
    await (await chooser).setFiles('public/assets/images/icon/qorbix/icon_qorbix_my_purse.png');
    await expect(button(page, side).locator('img')).toBeVisible();
  }
  expect(await forms()).toEqual([]);
  await submit.tap();
  await toastShown(page, '身份证号码有误');

  await page.getByLabel('身份证号码').fill('110105199412310021');
  await mall.plan('user/account/realname/verify', { fail: 'lost' });
  await mall.plan('user', { fail: 'dropped' });
  // The first try fails because the account can't be loaded, the second one because its answer is lost.
  for (let time = 0; time < 2; time++) {
    await submit.tap();
    await toastShown(page, '请求失败');
  }
  await mall.forget();
  // The application is also sent if the shopper leaves while the account is loading.
  await mall.plan('user', { delay: 1000 });
  await tapTwice(button(page, '提交'));
  await page.goBack();
  await toastShown(page, '提交成功');
  await expect(page.getByText('银行处理中')).toBeVisible();
  const photo = expect.anything();
  // The `real_id` makes the mall replace the application whose answer was lost.
  expect(await forms()).toEqual([
    {
      ...{ token: 'demo', user_id: '8801', real_id: '61', real_name: '林小满' },
      ...{ identity_number: '110105199412310021', bank_name: '江南银行', bank_card: '6222000011112222' },
      ...{ identity_pic_front: photo, identity_pic_back: photo },
    },
  ]);
});

test('the purse is up to date when the shopper returns from another page', async ({ page }) => {
  const known = { ...user_info, user_points: 20 };
  const host = await openModule(page, { route: 'my_purse', token: 'demo', user_info: known });
  const points = page.getByRole('button', { name: '积分' }).first();
  const visitApp = async (row: string) => {
    await page.getByText(row, { exact: true }).tap();
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  };
  await expect(points).toHaveText('积分20');
  await visitApp('赚积分');
  await expect(points).toHaveText('积分3520');

  const balance = (amount: string) => page.getByRole('button', { name: `账户余额 ${amount}` });
  await host.mall.act('account', { money: 900 });
  await balance('￥1286.50').tap();
  await expect(page.getByText('￥900.00')).toBeVisible();
  await page.goBack();
  await expect(balance('￥900.00')).toBeVisible();

  host.credentials.delete('Token');
  await visitApp('优惠券');
  await expect(points).toHaveText('积分0');
});

test('after a refresh, a late page of the points history is ignored', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'my_integral', token: 'demo', user_info });
  const endpoint = 'user/account/integral/record';
  const rows = page.getByText(/^\d{4}-\d\d-\d\d /);
  const asked = async () => (await mall.calls(endpoint)).map(({ body }) => body.pagination.page);
  await expect(rows).toHaveCount(10);
  await mall.plan(endpoint, { delay: 3000 });
  await scrollBeyondEnd(page, rows.first());
  await expect.poll(asked).toEqual([1, 2]);
  const late = page.waitForTimeout(3500);
  await rows.first().evaluate((row) => row.scrollIntoView());
  await drag(page, rows.first(), 0, 300);
  await expect.poll(asked).toEqual([1, 2, 1]);
  await late;
  await expect(rows).toHaveCount(10);

  await scrollBeyondEnd(page, rows.first());
  await expect.poll(asked).toEqual([1, 2, 1, 2]);
  await scrollBeyondEnd(page, rows.first());
  await expect.poll(asked).toEqual([1, 2, 1, 2, 3]);
  await expect(page.getByText('2026-10-24 22:40:00')).toBeAttached();
});

test('the statement of a month shows only the totals of that month', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'account_balance', token: 'demo' });
  // The totals for all time arrive last.
  await mall.plan('user/account/tradeRecordTotal', { delay: 6000 });
  await page.getByText('账户明细').tap();
  const late = page.waitForTimeout(6500);
  await page.getByText('筛选').tap();
  const now = new Date();
  const year = now.getMonth() > 1 ? now.getFullYear() : now.getFullYear() - 1;
  await page.getByRole('option', { name: `${year}年` }).tap();
  await page.getByRole('option', { name: '02月' }).tap();
  await expect(page.getByText(`${year}-02`)).toBeVisible();
  await page.getByText('完成').tap();

  const days = [`${year}-02-01`, `${year}-02-${year % 4 ? 28 : 29}`];
  const header = page.getByText(days.join(' 至 ')).locator('..');
  await expect(header).toContainText('支出');
  const sums = await header.textContent();
  await late;
  await expect(header).toHaveText(sums!);
  await expect(page.getByText('支出')).toHaveCount(1);
  const [start_date, end_date] = days;
  expect((await mall.calls('user/account/tradeRecord')).at(-1)!.body).toMatchObject({ start_date, end_date });
});
