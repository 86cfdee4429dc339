import { expect, type Page, test } from '@playwright/test';
import { openModule, TestHost } from './host';
import { toast, toastShown } from './overlay';

const wanted = { goods_id: 5005, shield_price: '1680.00', title: '复古微单相机', goods_img: '' };
const launch = { route: 'InitiateExchangePage', token: 'demo', params: wanted };
const offer = (page: Page) => page.getByText('发起易物', { exact: true });

test('an offer of own products and value units is sent only once', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.plan('address/list', { fail: 'dropped' });
  await host.open(launch);
  await toastShown(page, '请求失败');

  const oversold = { list: [{ goods_id: 5009, title: '卖完的书', stock: -1 }] };
  await mall.plan('barter/goods/mygoods', { answer: { code: 0, data: oversold } });
  await page.getByText('商品易物', { exact: true }).tap();
  await page.getByText('选择商品').tap();
  await toastShown(page, '未选择兑换商品');
  await page.getByText('卖完的书').tap();
  await page.getByText('选择商品').tap();
  await toastShown(page, '超出持有最大库存');
  await page.goBack();

  await page.getByText('商品易物', { exact: true }).tap();
  await page.locator('[data-goods]').filter({ hasText: '图画书' }).tap();
  await page.getByText('选择商品').tap();
  for (let number = 2; number <= 3; number++) await page.getByLabel('增加').tap();
  await expect(page.getByText('共3件商品')).toHaveText('共3件商品 总衡值豆：112.5');
  await page.getByLabel('增加').tap();
  await toastShown(page, '超出持有最大库存');
  await page.getByText('衡值豆易物', { exact: true }).tap();
  await page.getByPlaceholder('对方标价1680.00').pressSequentially('12.5.x');

  // The address couldn't be loaded before, so it is shown to the shopper before the offer is sent.
  await offer(page).tap();
  await toastShown(page, '内容有变化，请确认后再试');
  await expect(page.getByText('林小满 13800138000')).toBeVisible();
  await mall.plan('barter/order/creat', { delay: 500 });
  const { x, y } = (await offer(page).boundingBox())!;
  await page.touchscreen.tap(x + 5, y + 5);
  await page.waitForTimeout(150);
  await page.touchscreen.tap(x + 5, y + 5);
  await expect(toast(page)).toHaveText('下单成功');
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  await offer(page).tap();
  const sent = await mall.calls('barter/order/creat');
  expect(sent.map(({ body }) => body)).toEqual([
    {
      token: 'demo',
      address_id: 51,
      goods_id: 5005,
      number: 1,
      pay_type: 3,
      user_goods_id: 5003,
      user_goods_num: 3,
      shield_num: '12.5',
    },
  ]);
});

test('an address that changes on the app’s page is shown before the offer is sent', async ({ page }) => {
  const { mall } = await openModule(page, launch);
  const choose = (id: number) => page.request.post(`${mall.api}user/address/choice`, { data: { id } });
  await page.getByText('衡值豆易物', { exact: true }).tap();
  await page.getByPlaceholder('对方标价').fill('1500');
  await page.getByText('林小满').tap();
  await choose(52);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('林建国')).toBeVisible();

  // This time the app's page doesn't cover the module, so no event reports the return, and the connection fails.
  await page.getByText('林建国').tap();
  await choose(51);
  await page.waitForTimeout(1000);
  await mall.plan('address/list', { fail: 'dropped', times: 2 });
  await offer(page).tap();
  await toastShown(page, '请求失败');
  await offer(page).tap();
  await toastShown(page, '内容有变化，请确认后再试');
  expect(await mall.calls('barter/order/creat')).toEqual([]);
  await offer(page).tap();
  await expect(toast(page)).toHaveText('下单成功');
  const [sent] = await mall.calls('barter/order/creat');
  expect(sent!.body.address_id).toBe(51);
});

test('an exchange offer is not sent again after a lost response', async ({ page }) => {
  const host = await openModule(page, launch);
  await page.getByText('衡值豆易物', { exact: true }).tap();
  await page.getByPlaceholder('对方标价').fill('1500');
  // A double tap on 选择商品 must not hit the button that appears in its place, which sends the offer.
  await page.getByText('商品易物', { exact: true }).tap();
  await page.locator('[data-goods]').filter({ hasText: '图画书' }).tap();
  const { x, y } = (await page.getByText('选择商品').boundingBox())!;
  await page.touchscreen.tap(x + 5, y + 5);
  await page.waitForTimeout(700);
  await page.touchscreen.tap(x + 5, y + 5);
  await page.waitForTimeout(500);
  expect(await host.mall.calls('barter/order/creat')).toEqual([]);
  await host.mall.plan('barter/order/creat', { fail: 'lost', delay: 500 });
  await offer(page).tap();
  await expect.poll(() => host.mall.calls('barter/order/creat')).toHaveLength(1);
  // The app restarts the module before the answer comes. Making the same offer again first leads to the earlier one.
  await host.open(launch);
  await page.getByText('衡值豆易物', { exact: true }).tap();
  await page.getByPlaceholder('对方标价').fill('1500');
  await offer(page).tap();
  await page.getByText('查看订单').tap();
  await expect(page.locator('[data-order]').first()).toContainText('换出衡值豆：1500.00');
  expect(await host.mall.calls('barter/order/creat')).toHaveLength(1);
  // Going back doesn't lead to the form, which would send the offer again.
  await page.goBack();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);

  await host.open({ ...launch, params: {} });
  await offer(page).tap();
  await toastShown(page, '未选择兑换商品');
  expect(await host.mall.calls('barter/order/creat')).toHaveLength(1);
});
