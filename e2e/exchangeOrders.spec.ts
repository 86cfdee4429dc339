import { expect, type Page, test } from '@playwright/test';
import { openModule } from './host';
import { toast, toastShown } from './overlay';

const orders = (page: Page) => page.locator('[data-order]');

test('each side of an exchange sees the steps that the other one takes', async ({
  page: seller,
  browser,
}) => {
  const { mall } = await openModule(seller, { route: 'MyBarterOrderPage', token: 'demo' });
  const starter = await (await browser.newContext()).newPage();
  await openModule(starter, { route: 'MyBarterOrderPage', token: 'neighbour', api: mall.api });

  const order = (page: Page) => orders(page).filter({ hasText: '图画书' }).first();
  const lookAgain = (page: Page) => page.getByText('全部', { exact: true }).tap();
  async function confirm(page: Page, step: string) {
    await order(page).getByText(step, { exact: true }).tap();
    await page.getByRole('dialog').getByText('确认', { exact: true }).tap();
  }
  async function ship(page: Page, number: string) {
    await order(page).getByText('填写单号').tap();
    await page.getByPlaceholder('请输入运单编号').fill(number);
    await page.getByText('确定', { exact: true }).tap();
  }

  await expect(order(starter)).toContainText('等待卖家确认');
  // The answer is lost, but the reloaded list shows the new status.
  await mall.plan('barter/order/uporderstatus', { fail: 'lost' });
  await confirm(seller, '同意');
  await expect(toast(seller)).toHaveText('网络异常，请以刷新后的页面为准');
  await expect(order(seller)).toContainText('已支付');
  await lookAgain(starter);
  await expect(order(starter)).toContainText('卖家已确认');

  await order(starter).getByText('填写单号').tap();
  await starter.getByText('取消', { exact: true }).tap();
  await toastShown(starter, '请输入快递单号');
  await ship(starter, 'SF1');
  await expect(order(starter).getByText('填写单号')).toBeHidden();

  // The other side enters its parcel number on the order's own page.
  await order(seller).getByText('图画书').tap();
  await expect(seller.getByText('买家已发货')).toBeVisible();
  await seller.getByRole('button', { name: '填写单号' }).tap();
  await toastShown(seller, '请输入快递单号');
  await seller.getByPlaceholder('请输入填写物流单号').fill('SF2');
  await seller.getByRole('button', { name: '填写单号' }).tap();
  await expect(toast(seller)).toHaveText('发货成功');
  await expect(seller.getByRole('button', { name: '确认收货' })).toBeVisible();
  await seller.goBack();
  await expect(order(seller).getByText('填写单号')).toBeHidden();

  await lookAgain(starter);
  await expect(order(starter)).toContainText('卖家已发货');
  await confirm(starter, '确认收货');
  await expect(order(starter)).toContainText('已完成');
  await lookAgain(seller);
  await confirm(seller, '确认收货');
  await expect(order(seller)).toContainText('已完成');
  const steps = await mall.calls('barter/order/uporderstatus');
  expect(steps.map(({ body }) => [body.token, body.status, body.courier_number])).toEqual([
    ['demo', 1, undefined],
    ['neighbour', 2, 'SF1'],
    ['demo', 2, 'SF2'],
    ['neighbour', 3, undefined],
    ['demo', 3, undefined],
  ]);
});

test('the parcel number of an exchange is sent only once, even from two pages', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'MyBarterOrderPage', token: 'demo' });
  const order = (name: string) => orders(page).filter({ hasText: name }).first();
  async function ship(name: string, number: string) {
    await order(name).getByText('填写单号').tap();
    await page.getByPlaceholder('请输入运单编号').fill(number);
    await page.getByText('确定', { exact: true }).tap();
  }
  await mall.plan('barter/order/uporderstatus', { delay: 4000, times: 2 });
  await ship('速开帐篷', 'SF1');
  await ship('紫砂壶', 'SF2');
  await order('紫砂壶').getByText('龟背竹').tap();
  await page.getByPlaceholder('请输入填写物流单号').fill('SF3');
  await page.getByRole('button', { name: '填写单号' }).tap();
  await toastShown(page, '正在处理，请稍候');
  await expect(page.getByRole('button', { name: '填写单号' })).toBeHidden();
  await page.goBack();
  await expect(page.getByText('填写单号')).toHaveCount(0);
  const steps = await mall.calls('barter/order/uporderstatus');
  expect(steps.map(({ body }) => body.courier_number)).toEqual(['SF1', 'SF2']);
});

test('agreeing to an exchange and leaving immediately either works or shows an error', async ({ page }) => {
  const host = await openModule(page, { route: 'MyBarterOrderPage', token: 'demo' });
  const { mall } = host;
  const order = orders(page).filter({ hasText: '同意' }).first();
  const agree = async () => {
    await page.getByText('同意', { exact: true }).last().tap();
    await page.getByRole('dialog').getByText('确认', { exact: true }).tap();
    await page.goBack();
  };
  await order.getByText('换入').tap();
  await expect(page.getByText('订单编号')).toBeVisible();
  // After a refusal the page reloads the order.
  await mall.plan('barter/order/uporderstatus', { fail: 'refused' });
  await mall.plan('barter/order/detial', { delay: 6000 });
  await page.getByRole('button', { name: '同意' }).last().tap();
  await page.getByRole('dialog').getByText('确认', { exact: true }).tap();
  await toastShown(page, '请求失败');
  await mall.plan('barter/order/detial', { fail: 'dropped', delay: 500 });
  await agree();
  await toastShown(page, '请求失败');
  expect(await mall.calls('barter/order/uporderstatus')).toHaveLength(1);

  await mall.plan('barter/order/list', { delay: 1500, times: 2 });
  await page.getByText('全部', { exact: true }).tap();
  await agree();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  expect((await mall.calls('barter/order/uporderstatus')).map(({ body }) => body.status)).toEqual([1, 1]);
});
