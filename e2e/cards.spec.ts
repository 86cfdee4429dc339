import { expect, type Locator, type Page, test } from '@playwright/test';
import { scrollBeyondEnd, tapTwice } from './gestures';
import { openModule } from './host';
import { nothingCovers, toast, toastShown } from './overlay';
import { loginExpired, signIn } from './ownPage';

const button = (page: Page | Locator, name: string) => page.getByRole('button', { name, exact: true });

test('a value card is bound and recharged only once, even if the shopper doesn’t wait for the response', async ({
  page,
}) => {
  const { mall } = await openModule(page, { route: 'value_card', token: 'demo' });
  const cards = page.locator('[data-value-card]');
  await expect(cards.first()).toContainText('6688 2026 4101');
  await page.getByText('绑定新卡').tap();
  await page.getByPlaceholder('请输入储值卡号').fill('2026-A');
  await button(page, '绑定').tap();
  await toastShown(page, '请先填写储值卡密码');
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  await mall.plan('user/valuecard/bind', { fail: 'lost' });
  await button(page, '绑定').tap();
  await button(page, '查看储值卡').tap();
  await expect(page.getByText('ID.2026-A')).toBeVisible();
  await mall.forget();
  await page.getByText('绑定新卡').tap();
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  // The shopper leaves while the card is being bound, and binds the same card on a new page: only one request is sent.
  await mall.plan('user/valuecard/bind', { delay: 3000 });
  await page.getByPlaceholder('请输入储值卡号').fill('2026-B');
  await button(page, '绑定').tap();
  await page.goBack();
  await page.getByText('绑定新卡').tap();
  await page.getByPlaceholder('请输入储值卡号').fill('2026-B');
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  await tapTwice(button(page, '绑定'));
  await expect(page.getByRole('dialog')).toContainText('有效期至:2029-12-31');
  expect(await mall.calls('user/valuecard/bind')).toHaveLength(1);
  await page.goBack();
  await expect(page.getByPlaceholder('请输入储值卡号')).toHaveValue('');
  await page.goBack();

  const card = cards.first();
  await expect(card).toContainText('2026-B');
  const number = page.getByPlaceholder('请输入充值卡号');
  const fillIn = async (cardNumber: string, password: string) => {
    await button(card, '充值').tap();
    await number.fill(cardNumber);
    await page.getByPlaceholder('卡密码不分为大小写').fill(password);
  };
  await fillIn('9001', '123456');
  await mall.plan('user/valuecard/recharge', { delay: 2500 });
  await tapTwice(button(page, '绑定'));
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // If the dialog is opened again before the answer comes, it shows the card number until the recharge has succeeded.
  await page.locator('[data-overlay=loading]').tap();
  await button(card, '充值').tap();
  await expect(number).toHaveValue('9001');
  await expect(number).toHaveValue('');
  await nothingCovers(page);
  await number.fill('9001');
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  // The list reloads behind the dialog, without the loading layer.
  await mall.plan('user/valuecard', { delay: 2000 });
  await button(page, '绑定').tap();
  await toastShown(page, '请求失败');
  await nothingCovers(page);
  await page.goBack();
  await expect(card).toContainText('200.00');
  expect(await mall.calls('user/valuecard/recharge')).toHaveLength(2);
  await fillIn('9002', '123456');
  await mall.plan('user/valuecard/recharge', { fail: 'lost' });
  const lists = () => mall.calls('user/valuecard').then((calls) => calls.length);
  const before = await lists();
  await button(page, '绑定').tap();
  // Nothing covers the warning: the balance is reloaded only after the shopper has read it.
  await expect(button(page, '查看余额')).toBeVisible();
  await page.waitForTimeout(300);
  expect(await lists()).toBe(before);
  await button(page, '查看余额').tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(card).toContainText('300.00');

  await nothingCovers(page);
  // If the records of two cards are requested, those of the card tapped last are shown.
  await mall.plan('user/valuecard/account/log', { delay: 2000 });
  await button(cards.last(), '消费记录').tap();
  await button(card, '消费记录').tap();
  await expect(page.getByRole('dialog')).toContainText('+100.0');
});

test('after an expired login, a shopper who signs in can go on recharging a value card', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'value_card', token: 'demo' });
  await button(page, '充值').first().tap();
  await page.getByPlaceholder('请输入充值卡号').fill('9001');
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  // The request for the list of cards is refused, too.
  for (const endpoint of ['user/valuecard/recharge', 'user/valuecard'])
    await mall.plan(endpoint, { answer: loginExpired });
  await button(page, '绑定').tap();
  await toastShown(page, '用户登录信息已过期');
  await signIn(page);
  await button(page, '绑定').tap();
  await toastShown(page, '绑定成功');
  await expect(page.locator('[data-value-card]').first()).toContainText('200.00');
});

test('the goods of a gift card are ordered once, to the address that the page shows', async ({ page }) => {
  const host = await openModule(page, { route: 'gift_card', token: 'demo', area_id: 'A7' });
  host.answers.set('AddressListPage', { address_id: 52 });
  await page.getByPlaceholder('请输入礼品卡卡号').fill('88-00 16');
  await page.getByPlaceholder('请输入礼品卡密码').fill('12345');
  await button(page, '立即领取').tap();
  await toastShown(page, '请输入正确的礼品卡密码');
  // After a wrong password the card's goods aren't even requested.
  await page.getByPlaceholder('请输入礼品卡密码').fill('654321');
  await button(page, '立即领取').tap();
  await toastShown(page, '请求失败');
  expect(await host.mall.calls('giftcard/goods')).toEqual([]);
  await page.getByPlaceholder('请输入礼品卡密码').fill('123456');
  // The mall has bound the card, but neither its answer nor the list of goods arrives: the next try finds out.
  await host.mall.plan('giftcard/user/receive', { fail: 'lost' });
  await host.mall.plan('giftcard/goods', { fail: 'dropped' });
  await button(page, '立即领取').tap();
  await toastShown(page, '请求失败');
  await button(page, '立即领取').tap();

  await button(page, '去提货').first().tap();
  await expect(page.getByText('林小满')).toBeVisible();
  await host.mall.plan('address/list', { delay: 1500 });
  await page.getByText('选择其他收货地址').tap();
  await expect.poll(() => host.mall.calls('address/list')).toHaveLength(2);
  // Nothing is sent to the old address while the new one is loading.
  await button(page, '立即提货').tap();
  await toastShown(page, '内容有变化，请确认后再试');
  await expect(page.getByText('林建国')).toBeVisible();
  // Nor is anything sent to an address that the shopper has deleted on the app's page without choosing another one.
  // Here the app answers before its page covers the module.
  host.answers.delete('AddressListPage');
  await page.getByText('选择其他收货地址').tap();
  await page.request.post(`${host.mall.api}user/address/delete`, { data: { id: 52 } });
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('林小满')).toBeVisible();
  // Further taps order nothing more while the code of the next page is being fetched.
  await page.route(/GiftCardMyPickUpOrderListPage\.(js|tsx)/, async (route) => {
    await page.waitForTimeout(2000);
    await route.continue();
  });
  await tapTwice(button(page, '立即提货'));
  await page.waitForTimeout(1000);
  await tapTwice(button(page, '立即提货'));
  await expect(page.getByText('待发货')).toHaveCount(1);
  const [goods] = await host.mall.calls('giftcard/goods');
  expect(goods!.body).toMatchObject({ card_no: '880016', area_id: 'A7' });
  const orders = await host.mall.calls('giftcard/flow/done');
  expect(orders.map(({ body }) => body)).toEqual([
    { token: 'demo', card_no: '880016', goods_id: '105', address_id: 51 },
  ]);

  await nothingCovers(page);
  await button(page, '确认收货').first().tap();
  await expect(toast(page)).toHaveText('收货成功！');
  await page.goBack();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
});

test('the goods of a gift card are not ordered again after a lost response', async ({ page }) => {
  const launch = { route: 'gift_card_goods_list', token: 'demo', params: { card_no: 12345 } };
  const host = await openModule(page, launch);
  const { mall } = host;
  // The button also works while the phone is held sideways.
  const upright = page.viewportSize()!;
  await page.setViewportSize({ width: upright.height, height: upright.width });
  await button(page, '去提货').first().tap();
  await page.setViewportSize(upright);
  await expect(page.getByText('林小满')).toBeVisible();
  await mall.plan('giftcard/flow/done', { fail: 'lost' });
  await button(page, '立即提货').tap();
  await button(page, '查看我的提货').tap();
  await expect(page.getByText('待发货')).toHaveCount(1);
  expect(await mall.calls('giftcard/flow/done')).toHaveLength(1);

  await host.open(launch);
  await expect(page.getByText('卡号:12345')).toBeVisible();
  await button(page, '解绑').tap();
  // Unless the card's goods show that it was unbound, unbinding counts as failed.
  for (const fail of ['dropped', 'refused'] as const) {
    await mall.plan('giftcard/unbind', { fail: 'dropped' });
    await mall.plan('giftcard/goods', { fail });
    await button(page, '确定').tap();
    await toastShown(page, '请求失败');
  }
  // The mall has unbound the card, but neither its answer nor the list of goods arrives: the next try finds out.
  await mall.plan('giftcard/unbind', { fail: 'lost' });
  await mall.plan('giftcard/goods', { fail: 'dropped' });
  await button(page, '确定').tap();
  await toastShown(page, '请求失败');
  await button(page, '确定').tap();
  await expect(page.getByPlaceholder('请输入礼品卡卡号')).toBeVisible();
});

test('a guest can sign in through the app and receive coupons', async ({ page }) => {
  const host = await openModule(page, { route: 'menyou' });
  host.answers.set('UserLoginPage', { token: 'demo', user_info: { id: 8801 } });
  const coupons = page.locator('[data-coupon]');
  await button(coupons.first(), '立即领取').tap();
  await expect(button(coupons.nth(2), '去使用')).toBeVisible();
  expect(host.called('UserLoginPage')).toHaveLength(1);
  expect(await host.mall.calls('coupon/user/receive')).toEqual([]);

  await host.mall.plan('coupon/available/coupons', { delay: 1500 });
  const late = page.waitForTimeout(2000);
  await page.getByText('任务集市').tap();
  await page.getByText('免邮神券').tap();
  await expect(coupons.first()).toContainText('免邮券');
  await late;
  await expect(coupons.first()).toContainText('免邮券');

  await page.getByText('好券集市').tap();
  await expect(coupons.first()).toContainText('店铺券');
  await scrollBeyondEnd(page, coupons.first());
  const eleventh = coupons.filter({ hasText: '山野食集' }).nth(1);
  // After the first tap the coupon can be used, and its button would open another page: a second tap there is ignored.
  const { x, y } = (await button(eleventh, '立即领取').boundingBox())!;
  await page.touchscreen.tap(x + 20, y + 10);
  await page.waitForTimeout(700);
  await page.touchscreen.tap(x + 20, y + 10);
  await expect(button(eleventh, '去使用')).toBeInViewport();

  await host.mall.plan('coupon/user/receive', { delay: 1000, times: 2 });
  const others = ['棉语服饰', '小橡果母婴'].map((shop) => coupons.filter({ hasText: shop }).nth(1));
  for (const one of others) await button(one, '立即领取').tap();
  for (const one of others) await expect(button(one, '去使用')).toBeVisible();
  expect(host.called('NativeOpenType')).toEqual([]);
});

test('the coupons of a tab are loaded when it is first opened', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'bonus', token: 'demo' });
  await expect(page.getByText('满100.0使用')).toBeVisible();
  await page.getByRole('tab', { name: '已过期' }).tap();
  await expect(page.locator('img[src*="bonus_type_expired"]')).toHaveCount(2);
  await button(page, '查看').first().tap();
  await expect(page.getByText('该红包可在订单结算时选择使用')).toBeVisible();
  await expect(page.getByText('使用条件：满￥499.00可用')).toBeVisible();
  expect((await mall.calls('user/bonus')).map(({ body }) => body.bonus_type)).toEqual([
    'allow_use',
    'expired',
  ]);
});
