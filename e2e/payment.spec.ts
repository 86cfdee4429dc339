import { expect, type Page, test } from '@playwright/test';
import { openModule, type TestHost } from './host';
import { nothingCovers, toast, told } from './overlay';

const submit = (page: Page) => page.getByText('提交订单', { exact: true });
const info = (page: Page, title: string) => page.locator(`[data-pay-info=${title}]`);

const password = (page: Page) => page.getByPlaceholder('请输入消费金支付密码');

/** Two taps at the same place, whatever lies there by then. */
async function tapTwice(page: Page, text: string, gap: number) {
  const box = (await page.getByText(text, { exact: true }).boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.touchscreen.tap(x, y);
  await page.waitForTimeout(gap);
  await page.touchscreen.tap(x, y);
}

/** Opens the page of a goods from the browsing history. */
async function openGoods(
  page: Page,
  name = '云南小粒咖啡豆',
  prepare?: (host: TestHost) => Promise<unknown>,
) {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await prepare?.(host);
  await page.getByText(name).tap();
  // A page that has only just come takes no taps.
  await page.getByText('立即购买').tap({ trial: true });
  return host;
}

for (const gap of [150, 400])
  for (const delay of [0, 80, 3000])
    test(`two taps ${gap} ms apart are one wish, with answers after ${delay} ms`, async ({ page }) => {
      const host = await openGoods(page, '云杉 S7 青春版');
      const { mall } = host;
      for (const endpoint of ['cart/add', 'flow/creatorder', 'flow/down', 'payment/pay'])
        await mall.plan(endpoint, { delay });

      await tapTwice(page, '加入购物车', gap);
      await told(page, '加入购物车成功');
      expect(await mall.calls('cart/add')).toHaveLength(1);

      await tapTwice(page, '立即购买', gap);
      await expect(submit(page)).toBeVisible();
      await password(page).fill('123456');
      expect(await mall.calls('user/checked/payPassword')).toEqual([]);

      await password(page).blur();
      await page.waitForTimeout(1000); // nobody types a password more quickly
      await tapTwice(page, '提交订单', gap);
      await expect.poll(() => host.called('wxpay')).toHaveLength(1);
      // WeChat takes its time, and the layer that covers the page can be tapped away.
      await tapTwice(page, '提交订单', 600);
      await host.tell('FlutterPayState', { paystatus: 'no' });
      await expect(toast(page)).toHaveText('取消支付');
      expect(host.called('wxpay')).toHaveLength(1);
      expect(await mall.calls('flow/down')).toHaveLength(1);
    });

test('who taps twice to buy, 700 ms apart, orders nothing that he hasn’t read', async ({ page }) => {
  const { mall } = await openGoods(page, undefined, (host) => host.mall.act('account', { money: 0 }));
  await tapTwice(page, '立即购买', 700);
  await expect(submit(page)).toBeVisible();
  await page.waitForTimeout(500);
  expect(await mall.calls('user/checked/payPassword')).toEqual([]);
  await submit(page).tap();
  await expect.poll(() => mall.calls('flow/down')).toHaveLength(1);
});

test('an order whose answer got lost is looked up, not placed again', async ({ page }) => {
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

  // Whatever he has looked at since, nothing is ordered once more before he says so, also when the app has opened the
  // module anew.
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
  // Who sees the list isn't told to look there.
  await expect(toast(page).waitFor({ timeout: 700 })).rejects.toThrow();
  expect(await mall.calls('flow/down')).toHaveLength(2);
});

test('who goes back while an order hangs, and buys the same again, is led to that order', async ({
  page,
}) => {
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

test('a page that has started no payment takes no notice of its report', async ({ page }) => {
  const host = await openGoods(page);
  await page.getByText('立即购买').tap();
  await expect(submit(page)).toBeVisible();
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await page.waitForTimeout(500);
  await expect(toast(page)).toBeHidden();
  await expect(submit(page)).toBeVisible();
});

test('who leaves while the order is on its way finds it in the cart no more', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await page.getByText('去结算(3)').tap();
  await password(page).fill('123456');
  await mall.plan('flow/down', { delay: 1500 });
  await submit(page).tap();
  await expect.poll(() => mall.calls('flow/down')).toHaveLength(1);
  await page.goBack();
  await expect(page.getByText('去结算(3)')).toBeVisible();
  await expect(toast(page)).toHaveText('订单已提交，请在订单列表中查看');
  await expect(page.getByText('去结算(0)')).toBeVisible();
});

test('who leaves an order unpaid is told where it waits: the cart is empty', async ({ page }) => {
  const host = await openModule(page, { route: 'cart', token: 'demo' });
  await host.mall.act('account', { money: 0 });
  await page.getByText('去结算(3)').tap();
  await submit(page).tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await told(page, '取消支付');
  await page.getByLabel('返回').last().tap();
  await expect(toast(page)).toHaveText('订单已提交，请在订单列表中查看');
  await expect(page.getByText('去结算(0)')).toBeVisible();
});

test('who is led to an order whose answer got lost hears no complaint about the cart that it has emptied', async ({
  page,
}) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await page.getByText('去结算(3)').tap();
  await password(page).fill('123456');
  await mall.plan('flow/down', { fail: 'lost' });
  await submit(page).tap();
  // The confirmation stays in sight until the list is there.
  await page.route(/ZelvoMyOrderListPage\.(js|tsx)/, async (route) => {
    await page.waitForTimeout(1000);
    await route.continue();
  });
  await page.getByText('查看订单').tap();
  await expect(toast(page).waitFor({ timeout: 2500 })).rejects.toThrow();
  await expect(page.locator('[data-order]').first()).toContainText('手工陶瓷马克杯');
});

test('the checkout waits for a number on its way', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await expect(page.getByText('去结算(3)')).toBeVisible();
  await mall.plan('cart/update', { delay: 2000 });
  await page.locator('[data-line="901"]').getByRole('button', { name: '+', exact: true }).tap();
  // On a busy machine the layer that covers the page may be there already.
  await page.getByText('去结算(3)').evaluate((button: HTMLElement) => button.click());
  await expect(info(page, '商品金额')).toHaveText('￥159.50');
});

test('a flash sale that ends during the confirmation is not charged otherwise than shown', async ({
  page,
}) => {
  const sale = { id: 123, seconds: 600, price: 39 };
  await page.clock.install();
  const { mall } = await openGoods(page, '云南小粒咖啡豆', (host) => host.mall.act('startSeckill', sale));
  await page.getByText('立即购买').tap();
  await expect(info(page, '合计金额')).toHaveText('￥39.00');
  await password(page).fill('123456');
  await mall.act('startSeckill', { ...sale, seconds: 0 });
  // He is told where he sees the price.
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

  // The goods page says so too, also when it can't load at once.
  await mall.plan('goods/detail', { fail: 'dropped' });
  await page.goBack();
  await expect(page.getByText('¥69.00')).toBeVisible();
});

test('an address that was deleted in the book is gone from the confirmation', async ({ page }) => {
  const { mall } = await openGoods(page);
  await page.getByText('立即购买').tap();
  await page.locator('[data-address]').tap();
  const old = page.locator('[data-address]').filter({ hasText: '林小满' }).last();
  await old.getByText('删除').tap();
  await expect.poll(() => mall.calls('user/address/delete')).toHaveLength(1);
  await page.goBack();
  await expect(page.locator('[data-address]')).toContainText('林建国');

  // Without any, the shopper is led to where he adds one.
  await page.locator('[data-address]').tap();
  await page.getByText('删除').tap();
  await expect.poll(() => mall.calls('user/address/delete')).toHaveLength(2);
  await page.goBack();
  await expect(page.locator('[data-address]')).not.toContainText('林建国');
  await submit(page).tap();
  await expect(page.getByText('收货地址管理')).toBeVisible();
  expect(await mall.calls('flow/down')).toEqual([]);
});

test('who has left a payment hears that it is done, once, and the list knows it', async ({ page }) => {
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

test('an order that WeChat was paid for isn’t offered again, and the list learns by itself that the mall knows', async ({
  page,
}) => {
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
  // Nor when the app opens the module anew.
  await host.open({ route: 'order_list', token: 'demo' });
  await expect(order).toContainText('支付确认中');

  // Nobody notices that the list asks, nor that it does so in vain.
  await nothingCovers(page);
  await mall.forget();
  await mall.plan('user/order/list', { delay: 600, fail: 'dropped' });
  await expect(page.locator('[data-overlay]').waitFor({ timeout: 5000 })).rejects.toThrow();
  expect((await mall.calls('user/order/list')).length).toBeGreaterThan(1);
  // So does the page of the order.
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
