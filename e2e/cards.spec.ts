import { expect, type Locator, type Page, test } from '@playwright/test';
import { scrollBeyondEnd, tapTwice } from './gestures';
import { openModule } from './host';
import { nothingCovers, toast, told } from './overlay';
import { loginExpired, signIn } from './ownPage';

const button = (page: Page | Locator, name: string) => page.getByRole('button', { name, exact: true });

test('a value card is bound and recharged once, also when the dialog is closed before the answer', async ({
  page,
}) => {
  const { mall } = await openModule(page, { route: 'value_card', token: 'demo' });
  const cards = page.locator('[data-value-card]');
  await expect(cards.first()).toContainText('6688 2026 4101');
  await page.getByText('绑定新卡').tap();
  await page.getByPlaceholder('请输入储值卡号').fill('2026-A');
  await button(page, '绑定').tap();
  await told(page, '请先填写储值卡密码');
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  await mall.plan('user/valuecard/bind', { fail: 'lost' });
  await button(page, '绑定').tap();
  await button(page, '查看储值卡').tap();
  await expect(page.getByText('ID.2026-A')).toBeVisible();
  await mall.forget();
  await page.getByText('绑定新卡').tap();
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  // Left while it is on its way, and bound again from another page: the same card.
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
  // Who doesn't wait and opens it again finds the card there until that has served.
  await page.locator('[data-overlay=loading]').tap();
  await button(card, '充值').tap();
  await expect(number).toHaveValue('9001');
  await expect(number).toHaveValue('');
  await nothingCovers(page);
  await number.fill('9001');
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  // The list is asked for anew, behind the dialog.
  await mall.plan('user/valuecard', { delay: 2000 });
  await button(page, '绑定').tap();
  await told(page, '请求失败');
  await nothingCovers(page);
  await page.goBack();
  await expect(card).toContainText('200.00');
  expect(await mall.calls('user/valuecard/recharge')).toHaveLength(2);
  await fillIn('9002', '123456');
  await mall.plan('user/valuecard/recharge', { fail: 'lost' });
  const lists = () => mall.calls('user/valuecard').then((calls) => calls.length);
  const before = await lists();
  await button(page, '绑定').tap();
  // Nothing lies over the warning: the balance is asked for when it has been read.
  await expect(button(page, '查看余额')).toBeVisible();
  await page.waitForTimeout(300);
  expect(await lists()).toBe(before);
  await button(page, '查看余额').tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(card).toContainText('300.00');

  await nothingCovers(page);
  // Of two cards the one that was tapped last tells what was paid with it.
  await mall.plan('user/valuecard/account/log', { delay: 2000 });
  await button(cards.last(), '消费记录').tap();
  await button(card, '消费记录').tap();
  await expect(page.getByRole('dialog')).toContainText('+100.0');
});

test('whose login runs out while he recharges a value card hears that, and goes on once he has signed in', async ({
  page,
}) => {
  const { mall } = await openModule(page, { route: 'value_card', token: 'demo' });
  await button(page, '充值').first().tap();
  await page.getByPlaceholder('请输入充值卡号').fill('9001');
  await page.getByPlaceholder('卡密码不分为大小写').fill('123456');
  // The list of cards is refused as well.
  for (const endpoint of ['user/valuecard/recharge', 'user/valuecard'])
    await mall.plan(endpoint, { answer: loginExpired });
  await button(page, '绑定').tap();
  await told(page, '用户登录信息已过期');
  await signIn(page);
  await button(page, '绑定').tap();
  await told(page, '绑定成功');
  await expect(page.locator('[data-value-card]').first()).toContainText('200.00');
});

test('a gift card is received and exchanged for goods, which go to an address of the app', async ({
  page,
}) => {
  const host = await openModule(page, { route: 'gift_card', token: 'demo', area_id: 'A7' });
  host.answers.set('AddressListPage', { address_id: 52 });
  await page.getByPlaceholder('请输入礼品卡卡号').fill('88-00 16');
  await page.getByPlaceholder('请输入礼品卡密码').fill('12345');
  await button(page, '立即领取').tap();
  await told(page, '请输入正确的礼品卡密码');
  // A wrong password receives nothing, and shows nothing of the card.
  await page.getByPlaceholder('请输入礼品卡密码').fill('654321');
  await button(page, '立即领取').tap();
  await told(page, '请求失败');
  expect(await host.mall.calls('giftcard/goods')).toEqual([]);
  await page.getByPlaceholder('请输入礼品卡密码').fill('123456');
  // The mall has done it. Its goods tell so, as soon as the line lets them.
  await host.mall.plan('giftcard/user/receive', { fail: 'lost' });
  await host.mall.plan('giftcard/goods', { fail: 'dropped' });
  await button(page, '立即领取').tap();
  await told(page, '请求失败');
  await button(page, '立即领取').tap();

  await button(page, '去提货').first().tap();
  await expect(page.getByText('林小满')).toBeVisible();
  await host.mall.plan('address/list', { delay: 1500 });
  await page.getByText('选择其他收货地址').tap();
  await expect.poll(() => host.mall.calls('address/list')).toHaveLength(2);
  // Not to the old address.
  await button(page, '立即提货').tap();
  await told(page, '已更新，请确认后再试');
  await expect(page.getByText('林建国')).toBeVisible();
  // Nor to one that he has deleted there, without choosing another. The app may answer before its page covers this one.
  host.answers.delete('AddressListPage');
  await page.getByText('选择其他收货地址').tap();
  await page.request.post(`${host.mall.api}user/address/delete`, { data: { id: 52 } });
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('林小满')).toBeVisible();
  // Nor once more while the orders' page is being fetched.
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

test('goods of a gift card are not ordered again when the answer got lost; a card is given back', async ({
  page,
}) => {
  const launch = { route: 'gift_card_goods_list', token: 'demo', params: { card_no: 12345 } };
  const host = await openModule(page, launch);
  const { mall } = host;
  // Also on a phone that lies on its side.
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
  // It is still the shopper's as long as the mall doesn't say otherwise.
  for (const fail of ['dropped', 'refused'] as const) {
    await mall.plan('giftcard/unbind', { fail: 'dropped' });
    await mall.plan('giftcard/goods', { fail });
    await button(page, '确定').tap();
    await told(page, '请求失败');
  }
  // Nor does the mall say so when it does it. Another try tells.
  await mall.plan('giftcard/unbind', { fail: 'lost' });
  await mall.plan('giftcard/goods', { fail: 'dropped' });
  await button(page, '确定').tap();
  await told(page, '请求失败');
  await button(page, '确定').tap();
  await expect(page.getByPlaceholder('请输入礼品卡卡号')).toBeVisible();
});

test('the coupon centre has the app sign in, shows the type chosen last, and stays in place', async ({
  page,
}) => {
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
  // A second tap, when it can be used already, doesn't lead away.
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

test('coupons of each state are loaded when their tab is seen', async ({ page }) => {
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
