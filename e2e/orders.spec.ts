import { expect, type Page, test } from '@playwright/test';
import { scrollBeyondEnd, tapTwice } from './gestures';
import { openModule, openPage, TestHost } from './host';
import { nothingCovers, toast, toastShown } from './overlay';

const open = (page: Page) => openModule(page, { route: 'order_list', token: 'demo' });
const orders = (page: Page) => page.locator('[data-order]');

async function scrollToEnd(page: Page) {
  await nothingCovers(page);
  await scrollBeyondEnd(page, orders(page).first());
}

test('orders load ten at a time and can be filtered by status', async ({ page }) => {
  const { mall } = await open(page);
  const asked = async () => (await mall.calls('user/order/list')).map(({ body }) => body.page);
  await expect(orders(page)).toHaveCount(10);
  await scrollToEnd(page);
  await expect.poll(asked).toEqual([1, 2]);

  // A page that couldn't be loaded is requested again.
  await mall.plan('user/order/list', { fail: 'status' });
  await scrollToEnd(page);
  await expect(toast(page)).toHaveText('未获取到数据');
  await scrollToEnd(page);
  await expect(page.getByText('没有更多数据')).toBeVisible();
  expect(await asked()).toEqual([1, 2, 3, 3]);

  // A change of one order doesn't scroll the list back to the top.
  const row = page.locator('[data-order="7006"]');
  const received = row.getByText('确认收货');
  await received.scrollIntoViewIfNeeded();
  const place = (await row.boundingBox())!.y;
  await received.tap();
  await expect(row).toContainText('待点评');
  expect((await row.boundingBox())!.y).toBeCloseTo(place, 0);
  expect((await asked()).slice(4).sort()).toEqual([1, 2, 3]);

  await page.getByText('待付款').tap();
  await expect(orders(page)).toHaveCount(5);
  const { body } = (await mall.calls('user/order/list')).at(-1)!;
  expect(body).toEqual({ type: '0', size: 10, status: '1', page: 1 });
});

test('the list of orders can open with a status selected', async ({ page }) => {
  const { mall } = await openPage(page, '待收货的订单');
  await expect(page.getByRole('tab', { selected: true })).toHaveText('待收货');
  await expect(orders(page)).toHaveCount(5);
  expect((await mall.calls('user/order/list')).at(-1)!.body).toMatchObject({ status: '3', page: 1 });
});

test('an error while loading one tab is not shown on the next', async ({ page }) => {
  const { mall } = await open(page);
  const loading = page.locator('[data-overlay=loading]');
  await expect(orders(page)).toHaveCount(10);
  await mall.plan('user/order/list', { delay: 4000, fail: 'dropped' });
  await page.getByText('待付款').tap();
  await loading.tap();
  await page.getByText('待收货', { exact: true }).first().tap();
  await expect(orders(page)).toHaveCount(5);
  await nothingCovers(page);
  await expect(toast(page).waitFor({ timeout: 5000 })).rejects.toThrow();
});

test('after a lost response the list shows whether the order was cancelled', async ({ page }) => {
  const { mall } = await open(page);
  const order = page.locator('[data-order="7023"]');
  await mall.plan('user/order/cancel', { fail: 'lost' });
  await order.getByText('取消订单').tap();
  await page.getByText('确定', { exact: true }).tap();
  await expect(toast(page)).toHaveText('网络异常，请以刷新后的页面为准');
  await expect(order).toBeHidden();
});

test('an order that can’t be cancelled shows its current status', async ({ page }) => {
  const host = await open(page);
  const { mall } = host;
  const order = (id: number) => page.locator(`[data-order="${id}"]`);
  const cancel = async (id: number) => {
    await order(id).getByText('取消订单').tap();
    await page.getByText('确定', { exact: true }).tap();
  };
  await expect(order(7023)).toBeVisible();
  await mall.act('order/paid', { id: 7023 });
  await cancel(7023);
  await expect(toast(page)).toHaveText('订单已付款，无法取消');
  await expect(order(7023)).toContainText('待发货');
  await expect(order(7023).getByText('去支付')).toBeHidden();

  await nothingCovers(page);
  await mall.plan('user/order/cancel', { delay: 2000 });
  await cancel(7018);
  await page.goBack();
  expect(host.called('SystemNavigator.pop')).toHaveLength(0);
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  expect(await mall.calls('user/order/cancel')).toHaveLength(2);
});

test('two orders can be cancelled without waiting for each other', async ({ page }) => {
  const { mall } = await open(page);
  await mall.plan('user/order/cancel', { delay: 2500, times: 2 });
  const unpaid = [7023, 7018].map((id) => page.locator(`[data-order="${id}"]`));
  for (const order of unpaid) {
    await order.getByText('取消订单').tap();
    await page.getByText('确定', { exact: true }).tap();
  }
  await expect.poll(() => mall.calls('user/order/cancel')).toHaveLength(2);
  for (const order of unpaid) await expect(order).toBeHidden();
});

test('an unpaid order can be cancelled or paid', async ({ page }) => {
  const host = await open(page);
  const { mall } = host;
  const order = (id: number) => page.locator(`[data-order="${id}"]`);
  await order(7023).getByText('取消订单').tap();
  await page.getByText('取消', { exact: true }).tap();
  expect(await mall.calls('user/order/cancel')).toEqual([]);
  await mall.plan('user/order/cancel', { fail: 'refused' });
  for (const refusal of ['操作失败，请稍后重试', '']) {
    await order(7023).getByText('取消订单').tap();
    await page.getByText('确定', { exact: true }).tap();
    if (refusal) await toastShown(page, refusal);
  }
  await expect(order(7023)).toBeHidden();

  await tapTwice(order(7018).getByText('去支付'));
  await expect(page.getByText('订单确认')).toBeVisible();
  await page.getByPlaceholder('请输入消费金支付密码').fill('123456');
  await page.getByText('提交订单', { exact: true }).tap();
  await expect(page.locator('[data-route=materialOrderPage]')).toBeVisible();
  await expect(order(7018).last()).toContainText('待发货');
  // The order is from a flash sale, so every request for its checkout names that sale.
  const looks = (await mall.calls('flow/order/index')).map(({ body }) => body.sec_id);
  expect(looks).toEqual(['5001', '5001']);
  expect((await mall.calls('flow/surplus/down'))[0]!.body.sec_id).toBe('0');

  // The app may also report a payment that the module hasn't started.
  await mall.forget();
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await expect.poll(async () => (await mall.calls('user/order/list')).length).toBeGreaterThan(0);
});

test('the list reloads if the mall refuses to open an order for payment', async ({ page }) => {
  const { mall } = await open(page);
  await expect(orders(page)).toHaveCount(10);
  await mall.forget();
  await mall.plan('flow/order/index', { fail: 'refused' });
  await orders(page).first().getByText('去支付').tap();
  await expect(toast(page)).toHaveText('操作失败，请稍后重试');
  expect(await mall.calls('user/order/list')).toHaveLength(1);
});

test('a checkout that loads slowly doesn’t open over another order', async ({ page }) => {
  const { mall } = await open(page);
  await mall.plan('flow/order/index', { delay: 2500 });
  // The tap has to wait for its code first, and then for the mall.
  await page.route(/orderMenu\.(js|tsx)/, async (route) => {
    await page.waitForTimeout(500);
    await route.continue();
  });
  await orders(page).first().getByText('去支付').tap();
  await page.locator('[data-overlay=loading]').tap();
  await expect.poll(() => mall.calls('flow/order/index')).toHaveLength(1);
  await orders(page).nth(1).tap();
  await expect(page.getByText('订单编号：')).toBeVisible();
  await page.waitForTimeout(2500);
  await expect(page.getByText('订单确认')).toHaveCount(0);

  // If the shopper taps two orders, the checkout opens for the last one.
  await page.goBack();
  await mall.plan('flow/order/index', { delay: 1500, times: 2 });
  await page.locator('[data-order="7023"]').getByText('去支付').tap();
  await page.locator('[data-overlay=loading]').tap();
  await page.locator('[data-order="7018"]').getByText('去支付').tap();
  await expect(page.getByText('订单确认')).toBeVisible();
  await expect(page.locator('[data-pay-info=合计金额]')).toHaveText('￥341.00');
});

test('an order that has just been paid can’t be cancelled', async ({ page }) => {
  await page.clock.install();
  const host = await open(page);
  const { mall } = host;
  await mall.act('account', { money: 0 });
  const order = page.locator('[data-order="7018"]');
  await order.getByText('去支付').tap();
  await page.getByText('提交订单', { exact: true }).tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.goBack();
  await order.getByText('取消订单').tap();
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await toastShown(page, '支付成功');
  await page.getByText('确定', { exact: true }).tap();
  await toastShown(page, '订单已付款，无法取消');
  expect(await mall.calls('user/order/cancel')).toEqual([]);

  // By now the list has stopped checking for the payment. The order's page finds out about it and updates the list.
  await page.clock.fastForward(40_000);
  await expect(order).toContainText('支付确认中');
  await mall.act('payment/received');
  await order.tap();
  await expect(page.getByText('备货中，您的商品将很快发货')).toBeVisible();
  await page.goBack();
  await expect(order).toContainText('待发货');

  await order.tap();
  await page.getByText('申请售后').first().tap();
  await page.getByText('我要退款(无需退货)').tap();
  await page.getByText('售后理由').tap();
  await page.getByText('确定', { exact: true }).tap();
  await page.getByPlaceholder('请填写备注说明').fill('拍错了');
  await mall.plan('order/aftersale/create', { fail: 'refused' });
  await page.getByText('提交', { exact: true }).tap();
  await toastShown(page, '操作失败，请稍后重试');
  for (let pages = 0; pages < 2; pages++) await page.goBack();
  await expect(page.getByText('订单详情')).toBeVisible();
});

test('the latest search for orders wins', async ({ page }) => {
  const { mall } = await open(page);
  await expect(orders(page)).toHaveCount(10);
  await page.getByText('已完成').first().tap();
  await expect.poll(async () => (await mall.calls('user/order/list')).length).toBe(2);
  await page.getByLabel('搜索订单').tap();
  const field = page.getByPlaceholder('搜索订单');
  await expect(field).toBeFocused();
  const found = page.locator('[data-route]').last().locator('[data-order]');
  await mall.forget();

  await field.fill('杯');
  await expect(page.getByText('暂无订单')).toBeVisible();
  expect(await mall.calls('user/order/list')).toEqual([]);

  await mall.plan('user/order/list', { delay: 1200 });
  await field.press('Enter');
  await field.fill('蜂蜜');
  await field.press('Enter');
  await expect(found).toHaveCount(1);
  await page.waitForTimeout(1300);
  await expect(found).toContainText('秦岭土蜂蜜');
  expect((await mall.calls('user/order/list')).map(({ body }) => body)).toMatchObject([
    { status: '4', keywords: '杯', page: 1 },
    { status: '4', keywords: '蜂蜜', page: 1 },
  ]);

  await field.fill('');
  await expect(found).toHaveCount(0);
  await page.getByText('取消', { exact: true }).tap();
  await expect.poll(async () => (await mall.calls('user/order/list')).length).toBe(3);
  expect((await mall.calls('user/order/list'))[2]!.body).not.toHaveProperty('keywords');
});

test('the receipt of an order can be confirmed on its page', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const { mall } = await open(page);
  await orders(page).first().tap();
  await expect(page.getByText(/^剩余167小时\d+分\d+秒$/)).toBeVisible();
  await expect(page.getByText('138****8000', { exact: true })).toBeVisible();
  await page.getByText('复制').tap();
  await expect(toast(page)).toHaveText('复制成功');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^\d{13}$/);
  await page.getByLabel('返回').last().tap();

  await orders(page).nth(2).getByText('晨露美妆').tap();
  await expect(page.getByText('您的商品已经发货了')).toBeVisible();
  // After a refusal the shopper can try again on the same page.
  await mall.plan('user/order/confirm', { fail: 'refused' });
  await page.getByText('确认收货').last().tap();
  await toastShown(page, '操作失败，请稍后重试');
  await page.getByText('确认收货').last().tap();
  await expect(toast(page)).toHaveText('收货成功');
  await expect(page.getByText('订单详情')).toBeHidden();
  await expect(orders(page).nth(2)).toContainText('待点评');
  expect((await mall.calls('user/order/confirm')).at(-1)!.body).toEqual({ id: '7021' });

  // Received products can still be returned, whether they have been reviewed or not.
  for (const index of [2, 9]) {
    await orders(page).nth(index).tap();
    await expect(page.getByText('申请售后').first()).toBeVisible();
    await page.getByLabel('返回').last().tap();
  }
});

test('the list of orders and an order’s page can be reloaded after a failure', async ({ page }) => {
  const host = new TestHost(page);
  await host.mall.plan('user/order/list', { fail: 'status' });
  await host.open({ route: 'order_list', token: 'demo' });
  await toastShown(page, '未获取到数据');
  await page.getByText('未获取到数据').tap();
  await expect(orders(page)).toHaveCount(10);

  await host.mall.plan('user/order/detail', { fail: 'status' });
  await orders(page).first().tap();
  await toastShown(page, '未知错误');
  await page.getByText('未获取到数据').tap();
  await expect(page.getByText('订单编号：')).toBeVisible();
});
