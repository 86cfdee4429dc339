import { expect, type Page, test } from '@playwright/test';
import { drag } from './gestures';
import { openModule, TestHost } from './host';

test.skip(process.env.JOURNEYS === 'dev', 'files are missing from a build only');

const detail = /ZelvoOrderDetailPage\.js/;
const orders = (page: Page) => page.locator('[data-order]');
const failure = (page: Page) => page.getByText('页面加载失败');
const arrow = (page: Page) => page.locator('[data-route]').last().getByLabel('返回');

/** Holds back these files until the returned function is called. */
async function keepBack(page: Page, files: RegExp) {
  let send = () => {};
  const sent = new Promise<void>((resolve) => {
    send = resolve;
  });
  await page.route(files, async (route) => {
    await sent;
    await route.continue();
  });
  return send;
}

test('the current page stays usable while the code of the next one is loading', async ({ page }) => {
  const send = await keepBack(page, detail);
  const host = await openModule(page, { route: 'order_list', token: 'demo' });
  await orders(page).first().tap();
  await expect(page.locator('[data-coming]')).toHaveCSS('opacity', '1');
  await drag(page, orders(page).first(), 0, -200);
  await expect(orders(page).first()).not.toBeInViewport({ ratio: 1 });
  await expect(page.locator('[data-coming]')).toBeVisible();
  // The back key cancels the opening of the next page. The arrow closes the current page.
  await page.goBack();
  await expect(page.locator('[data-coming]')).toHaveCount(0);
  expect(host.called('SystemNavigator.pop')).toHaveLength(0);
  await orders(page).first().tap();
  await arrow(page).tap();
  await expect.poll(() => host.called('SystemNavigator.pop').length).toBe(1);
  await expect(page.locator('[data-coming]')).toHaveCount(0);

  await orders(page).first().tap();
  send();
  await expect(page.locator('[data-route]')).toHaveCount(2);
  await expect(page.locator('[data-coming]')).toHaveCount(0);
});

test('an order is placed only once, even if the code of the next page arrives late', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  const send = await keepBack(page, /ZelvoMyOrderListPage/);
  await page.getByText('去结算').tap();
  await page.getByPlaceholder('密码').fill('123456');
  const order = page.getByRole('button', { name: '提交订单' });
  await order.tap();
  await expect(page.locator('[data-coming]')).toHaveCSS('opacity', '1');
  const { x, y } = (await order.boundingBox())!;
  await page.touchscreen.tap(x + 10, y + 10);
  await order.press('Enter');
  await arrow(page).tap();
  await expect(page.locator('[data-route]')).toHaveCount(1);
  send();
  await page.waitForTimeout(600);
  await expect(page.locator('[data-route]')).toHaveCount(1);
  expect(await mall.calls('flow/down')).toHaveLength(1);
  expect(await mall.calls('user/checked/payPassword')).toHaveLength(1);
});

test('a page whose code couldn’t be loaded opens when the connection is back', async ({ page, context }) => {
  await openModule(page, { route: 'order_list', token: 'demo' });
  await orders(page).first().waitFor();
  await context.setOffline(true);
  await orders(page).first().tap();
  await expect(failure(page)).toBeVisible();
  await page.getByRole('button', { name: '重试' }).tap();
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible();
  await arrow(page).tap();
  await expect(failure(page)).toHaveCount(0);

  await orders(page).first().tap();
  await expect(failure(page)).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('订单详情')).toBeVisible();
  await expect(failure(page)).toHaveCount(0);
});

const texts = /\/en\.[jt]s/;
const english = { route: 'history', token: 'demo', locale: { languageCode: 'en' } };
const failureInEnglish = (page: Page) => page.getByText('This page could not be loaded');

test('a start without its texts shows an error and can be retried', async ({ page }) => {
  await page.route(texts, (route) => route.abort());
  const host = await openModule(page, english);
  await expect(failureInEnglish(page)).toBeVisible();
  await page.getByLabel('返回').tap();
  await expect.poll(() => host.called('SystemNavigator.pop').length).toBe(1);
  await page.unroute(texts);
  await page.getByRole('button', { name: 'Try again' }).tap();
  await expect(page.locator('[data-goods]').first()).toBeVisible();
});

test('the module starts by itself as soon as its missing code or styles can be loaded', async ({ page }) => {
  const host = new TestHost(page);
  for (const files of [/\/app\//, /\.css/]) {
    await page.route(files, (route) => route.abort());
    await host.open({ route: 'cart', token: 'demo' });
    await page.waitForTimeout(500);
    await page.unroute(files);
    await expect(page.getByText('去结算')).toHaveCSS('color', 'rgb(255, 255, 255)');
  }
});

test('icons that couldn’t be loaded are retried', async ({ page }) => {
  await page.route(/assets\/images/, (route) => route.abort());
  await openModule(page, { route: 'account_balance', token: 'demo' });
  await page.getByText('账户明细').waitFor();
  await page.unroute(/assets\/images/);
  const areThere = (all: Element[]) => all.map((icon) => (icon as HTMLImageElement).naturalWidth > 0);
  await expect.poll(() => page.locator('#app img').evaluateAll(areThere)).not.toContain(false);
});

test('a start that is waiting for files can be left with its back arrow or cross', async ({ page }) => {
  await page.route(texts, () => {});
  const host = new TestHost(page);
  for (const [index, route] of ['home_ad_pop', 'video_detail', 'history'].entries()) {
    await host.open({ ...english, route });
    await expect(page.locator('#first-frame > div')).toBeVisible();
    const { x, y, width, height } = (await page.getByLabel(/返回|关闭/).boundingBox())!;
    for (const pause of [150, 0]) {
      await page.touchscreen.tap(x + width / 2, y + height / 2);
      await page.waitForTimeout(pause);
    }
    await expect.poll(() => host.called('SystemNavigator.pop').length).toBe(index + 1);
  }
  await expect(failureInEnglish(page)).toBeVisible();
});

test('a missing part of a page appears soon after the connection is back', async ({ page }) => {
  await openModule(page, { route: 'history', token: 'demo' });
  await page.getByText('云南小粒咖啡豆').tap();
  await expect(page.getByText('立即购买')).toBeVisible();
  const files = /ZelvoGoodsChildDescPage|sanitizeHtml/;
  await page.route(files, (route) => route.abort());
  const failed = page.waitForEvent('requestfailed');
  for (const way of [-600, -600, -300]) await drag(page, { x: 200, y: 700 }, 0, way);
  await failed;
  await page.waitForTimeout(500);
  await page.unroute(files);
  await expect(page.getByText('每一件都经过人工检验')).toBeVisible();
});
