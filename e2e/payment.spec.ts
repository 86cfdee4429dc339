import { expect, type Page, test } from '@playwright/test';
import { openModule, type TestHost } from './host';
import { nothingCovers, toast, toastShown } from './overlay';

const submit = (page: Page) => page.getByText('提交订单', { exact: true });
const info = (page: Page, title: string) => page.locator(`[data-pay-info=${title}]`);

const password = (page: Page) => page.getByPlaceholder('请输入消费金支付密码');

/** Taps twice at the same point, whatever is there the second time. */
async function tapPointTwice(page: Page, text: string, gap: number) {
  const box = (await page.getByText(text, { exact: true }).boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.touchscreen.tap(x, y);
  await page.waitForTimeout(gap);
  await page.touchscreen.tap(x, y);
}

/** Opens a product's page from the browsing history. */
async function openGoods(
  page: Page,
  name = '云南小粒咖啡豆',
  prepare?: (host: TestHost) => Promise<unknown>,
) {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await prepare?.(host);
  await page.getByText(name).tap();
  // A new page ignores taps for a moment, so this waits until it accepts them.
  await page.getByText('立即购买').tap({ trial: true });
  return host;
}

for (const gap of [150, 400])
  for (const delay of [0, 80, 3000])
    test(`two taps ${gap} ms apart order only once when responses take ${delay} ms`, async ({ page }) => {
      const host = await openGoods(page, '云杉 S7 青春版');
      const { mall } = host;
      for (const endpoint of ['cart/add', 'flow/creatorder', 'flow/down', 'payment/pay'])
        await mall.plan(endpoint, { delay });

      await tapPointTwice(page, '加入购物车', gap);
      await toastShown(page, '加入购物车成功');
      expect(await mall.calls('cart/add')).toHaveLength(1);

      await tapPointTwice(page, '立即购买', gap);
      await expect(submit(page)).toBeVisible();
      await password(page).fill('123456');
      expect(await mall.calls('user/checked/payPassword')).toEqual([]);

      await password(page).blur();
      await page.waitForTimeout(1000); // typing a password takes at least this long
      await tapPointTwice(page, '提交订单', gap);
      await expect.poll(() => host.called('wxpay')).toHaveLength(1);
      // WeChat takes a moment to open, and the loading layer can be tapped away.
      await tapPointTwice(page, '提交订单', 600);
      await host.tell('FlutterPayState', { paystatus: 'no' });
      await expect(toast(page)).toHaveText('取消支付');
      expect(host.called('wxpay')).toHaveLength(1);
      expect(await mall.calls('flow/down')).toHaveLength(1);
    });

test('a double tap on Buy Now doesn’t also submit the order', async ({ page }) => {
  const { mall } = await openGoods(page, undefined, (host) => host.mall.act('account', { money: 0 }));
  await tapPointTwice(page, '立即购买', 700);
  await expect(submit(page)).toBeVisible();
  await page.waitForTimeout(500);
  expect(await mall.calls('user/checked/payPassword')).toEqual([]);
  await submit(page).tap();
  await expect.poll(() => mall.calls('flow/down')).toHaveLength(1);
});

test('an order is not placed again after a lost response', async ({ page }) => {
  const host = await openGoods(page);
  const { mall } = host;
  await page.getByText('立即购买').tap();
  await password(page).fill('123456');
  await mall.plan('flow/down', { fail: 'lost' });
  await submit(page).tap();
  await expect(page.getByRole('dialog')).toContainText('没有收到提交结果');
  await page.getByText('查看订单').tap();
  await expect(page.locator('[data-route=materialOrderPage]')).toContainText('云南小粒咖啡豆');
  await expect(page.getByText('订单确认')).toHaveCount(0);
  expect(await mall.calls('flow/down')).toHaveLength(1);

  // The shopper is asked before the same product is ordered again, even after the app has restarted the module.
  await page.getByRole('tab', { name: '已完成' }).tap();
  await page.waitForTimeout(500);
  await host.open({ route: 'history', token: 'demo' });
  await page.getByText('云南小粒咖啡豆').tap();
  await page.getByText('立即购买').tap();
  await password(page).fill('123456');
  await submit(page).tap();
  await expect(page.getByText('查看订单')).toBeVisible();
  expect(await mall.calls('flow/down')).toHaveLength(1);
  await page.getByText('仍要提交').tap();
  await expect(page.locator('[data-route=materialOrderPage]')).toBeVisible();
  // No toast says where to find the order, because the list of orders is already open.
  await expect(toast(page).waitFor({ timeout: 700 })).rejects.toThrow();
  expect(await mall.calls('flow/down')).toHaveLength(2);
});

test('buying the same again while the first order hangs leads to that order', async ({ page }) => {
  const { mall } = await openGoods(page);
  await page.getByText('立即购买').tap();
  await password(page).fill('123456');
  await mall.plan('flow/down', { delay: 4000 });
  await submit(page).tap();
  await expect.poll(() => mall.calls('flow/down')).toHaveLength(1);
  await page.goBack();
  await page.waitForTimeout(500);
  await page.getByText('立即购买').tap();
  await password(page).fill('123456');
  await submit(page).tap();
  await expect(page.locator('[data-route=materialOrderPage]')).toContainText('云南小粒咖啡豆');
  expect(await mall.calls('flow/down')).toHaveLength(1);
});

test('a page that has started no payment ignores payment reports', async ({ page }) => {
  const host = await openGoods(page);
  await page.getByText('立即购买').tap();
  await expect(submit(page)).toBeVisible();
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await page.waitForTimeout(500);
  await expect(toast(page)).toBeHidden();
  await expect(submit(page)).toBeVisible();
});

test('ordered products leave the cart even if the shopper goes back before the response comes', async ({
  page,
}) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await page.getByText('去结算(3)').tap();
  await password(page).fill('123456');
  await mall.plan('flow/down', { delay: 1500 });
  await submit(page).tap();
  await expect.poll(() => mall.calls('flow/down')).toHaveLength(1);
  await page.goBack();
  await expect(page.getByText('去结算(3)')).toBeVisible();
  await expect(toast(page)).toHaveText('订单已提交，请在“商城订单”中查看');
  await expect(page.getByText('去结算(0)')).toBeVisible();
});

test('a shopper who leaves an unpaid order is told where to find it', async ({ page }) => {
  const host = await openModule(page, { route: 'cart', token: 'demo' });
  await host.mall.act('account', { money: 0 });
  await page.getByText('去结算(3)').tap();
  await submit(page).tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await toastShown(page, '取消支付');
  await page.getByLabel('返回').last().tap();
  await expect(toast(page)).toHaveText('订单已提交，请在“商城订单”中查看');
  await expect(page.getByText('去结算(0)')).toBeVisible();
});

test('the checkout doesn’t complain about the emptied cart after a lost response', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await page.getByText('去结算(3)').tap();
  await password(page).fill('123456');
  await mall.plan('flow/down', { fail: 'lost' });
  await submit(page).tap();
  // The checkout stays visible until the code of the list has arrived.
  await page.route(/ZelvoMyOrderListPage\.(js|tsx)/, async (route) => {
    await page.waitForTimeout(1000);
    await route.continue();
  });
  await page.getByText('查看订单').tap();
  await expect(toast(page).waitFor({ timeout: 2500 })).rejects.toThrow();
  await expect(page.locator('[data-order]').first()).toContainText('手工陶瓷马克杯');
});

test('the checkout waits until a changed quantity has been saved', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await expect(page.getByText('去结算(3)')).toBeVisible();
  await mall.plan('cart/update', { delay: 2000 });
  await page.locator('[data-line="901"]').getByRole('button', { name: '+', exact: true }).tap();
  // Clicks by script, because on a busy machine the loading layer may already cover the button.
  await page.getByText('去结算(3)').evaluate((button: HTMLElement) => button.click());
  await expect(info(page, '商品金额')).toHaveText('￥159.50');
});

test('if a flash sale ends, the shopper sees the new price before they pay', async ({ page }) => {
  const sale = { id: 123, seconds: 600, price: 39 };
  await page.clock.install();
  const { mall } = await openGoods(page, '云南小粒咖啡豆', (host) => host.mall.act('startSeckill', sale));
  await page.getByText('立即购买').tap();
  await expect(info(page, '合计金额')).toHaveText('￥39.00');
  await password(page).fill('123456');
  await mall.act('startSeckill', { ...sale, seconds: 0 });
  // The toast waits until the shopper is back on the page with the price.
  await page.locator('[data-address]').tap();
  await expect(page.getByText('收货地址管理')).toBeVisible();
  await nothingCovers(page);
  await page.clock.fastForward(600_000);
  await page.clock.runFor(1000);
  await nothingCovers(page);
  await page.goBack();
  await expect(toast(page)).toHaveText('金额有变化，请确认后再提交');
  await expect(info(page, '合计金额')).toHaveText('￥69.00');
  expect(await mall.calls('flow/down')).toEqual([]);

  // The product page shows the usual price too, even if it fails to reload at first.
  await mall.plan('goods/detail', { fail: 'dropped' });
  await page.goBack();
  await expect(page.getByText('¥69.00')).toBeVisible();
});

test('the checkout doesn’t offer an address that has been deleted', async ({ page }) => {
  const { mall } = await openGoods(page);
  await page.getByText('立即购买').tap();
  await page.locator('[data-address]').tap();
  const old = page.locator('[data-address]').filter({ hasText: '林小满' }).last();
  await old.getByText('删除').tap();
  await expect.poll(() => mall.calls('user/address/delete')).toHaveLength(1);
  await page.goBack();
  await expect(page.locator('[data-address]')).toContainText('林建国');

  // If no address is left, the shopper is led to the address book to add one.
  await page.locator('[data-address]').tap();
  await page.getByText('删除').tap();
  await expect.poll(() => mall.calls('user/address/delete')).toHaveLength(2);
  await page.goBack();
  await expect(page.locator('[data-address]')).not.toContainText('林建国');
  await submit(page).tap();
  await expect(page.getByText('收货地址管理')).toBeVisible();
  expect(await mall.calls('flow/down')).toEqual([]);
});

test('a payment is reported once, even if the shopper has left the checkout', async ({ page }) => {
  const host = await openModule(page, { route: 'order_list', token: 'demo' });
  await host.mall.act('account', { money: 0 });
  const order = page.locator('[data-order="7018"]');
  await order.getByText('去支付').tap();
  await submit(page).tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  // WeChat covers the module for a moment.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.goBack();
  await expect(order.getByText('去支付')).toBeVisible();
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await expect(toast(page)).toHaveText('支付成功');
  await expect(order).toContainText('支付确认中');
  await expect(toast(page)).toBeHidden();
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await expect(toast(page).waitFor({ timeout: 1000 })).rejects.toThrow();
});

test('an order that was paid by WeChat is not offered for payment again', async ({ page }) => {
  const host = await openGoods(page, '云杉 S7 青春版');
  const { mall } = host;
  const order = page.locator('[data-order]').first();
  await page.getByText('立即购买').tap();
  await password(page).fill('123456');
  await submit(page).tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await expect(order).toContainText('支付确认中');
  await expect(toast(page)).toBeHidden();
  await expect(order.getByText('去支付')).toHaveCount(0);
  await expect(order.getByText('取消订单')).toHaveCount(0);
  // This is still so after the app has restarted the module.
  await host.open({ route: 'order_list', token: 'demo' });
  await expect(order).toContainText('支付确认中');

  // The list checks for the payment in the background, without the loading layer and without errors.
  await nothingCovers(page);
  await mall.forget();
  await mall.plan('user/order/list', { delay: 600, fail: 'dropped' });
  await expect(page.locator('[data-overlay]').waitFor({ timeout: 5000 })).rejects.toThrow();
  expect((await mall.calls('user/order/list')).length).toBeGreaterThan(1);
  // The order's own page checks for the payment, too.
  await order.tap();
  await expect(page.getByText('您已通过微信付款，商城正在确认')).toBeVisible();
  await mall.act('payment/received');
  await expect(page.getByText('备货中，您的商品将很快发货')).toBeVisible();
  await page.goBack();
  await expect(order).toContainText('待发货');
  await mall.forget();
  await page.waitForTimeout(2500);
  expect(await mall.calls('user/order/list')).toEqual([]);
});
