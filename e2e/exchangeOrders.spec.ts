import { expect, type Page, test } from '@playwright/test';
import { openModule, TestHost } from './host';
import { nothingCovers, toast, told } from './overlay';

const goods = (page: Page) => page.locator('[data-goods]');
const orders = (page: Page) => page.locator('[data-order]');

const wanted = { goods_id: 5005, shield_price: '1680.00', title: '复古微单相机', goods_img: '' };
const launch = { route: 'InitiateExchangePage', token: 'demo', params: wanted };
const offer = (page: Page) => page.getByText('发起易物', { exact: true });

test('an exchange is offered once, for own goods and value units', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.plan('address/list', { fail: 'dropped' });
  await host.open(launch);
  await told(page, '请求失败');

  const oversold = { list: [{ goods_id: 5009, title: '卖完的书', stock: -1 }] };
  await mall.plan('barter/goods/mygoods', { answer: { code: 0, data: oversold } });
  await page.getByText('商品易物', { exact: true }).tap();
  await page.getByText('选择商品').tap();
  await told(page, '未选择兑换商品');
  await page.getByText('卖完的书').tap();
  await page.getByText('选择商品').tap();
  await told(page, '超出持有最大库存');
  await page.goBack();

  await page.getByText('商品易物', { exact: true }).tap();
  await goods(page).filter({ hasText: '图画书' }).tap();
  await page.getByText('选择商品').tap();
  for (let number = 2; number <= 3; number++) await page.getByLabel('增加').tap();
  await expect(page.getByText('共3件商品')).toHaveText('共3件商品 总衡值豆：112.5');
  await page.getByLabel('增加').tap();
  await told(page, '超出持有最大库存');
  await page.getByText('衡值豆易物', { exact: true }).tap();
  await page.getByPlaceholder('对方标价1680.00').pressSequentially('12.5.x');

  // The address hadn't come: it is to be seen first.
  await offer(page).tap();
  await told(page, '请确认收货地址');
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

test('an offer whose answer got lost is looked up before it can be made again; without wanted goods there is none', async ({
  page,
}) => {
  const host = await openModule(page, launch);
  await page.getByText('衡值豆易物', { exact: true }).tap();
  await page.getByPlaceholder('对方标价').fill('1500');
  await host.mall.plan('barter/order/creat', { fail: 'lost' });
  await offer(page).tap();
  await page.getByText('查看订单').tap();
  await expect(orders(page).first()).toContainText('换出衡值豆：1500.00');
  expect(await host.mall.calls('barter/order/creat')).toHaveLength(1);
  await page.goBack();
  await expect(page.getByPlaceholder('对方标价')).toHaveValue('1500');
  await page.waitForTimeout(500); // sooner it would be the same wish
  await offer(page).tap();
  await expect(toast(page)).toHaveText('下单成功');
  // The page would close by itself a moment later.
  await page.goBack();
  await nothingCovers(page);
  expect(host.called('SystemNavigator.pop')).toHaveLength(1);
  expect(await host.mall.calls('barter/order/creat')).toHaveLength(2);

  await host.open({ ...launch, params: {} });
  await offer(page).tap();
  await told(page, '未选择兑换商品');
  expect(await host.mall.calls('barter/order/creat')).toHaveLength(2);
});

test('both sides see how far their deal is, until both have received what they wanted', async ({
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
  // The answer gets lost; the list tells what has become of it.
  await mall.plan('barter/order/uporderstatus', { fail: 'lost' });
  await confirm(seller, '同意');
  await expect(toast(seller)).toHaveText('网络异常，请以更新后的内容为准');
  await expect(order(seller)).toContainText('已支付');
  await lookAgain(starter);
  await expect(order(starter)).toContainText('卖家已确认');

  await order(starter).getByText('填写单号').tap();
  await starter.getByText('取消', { exact: true }).tap();
  await told(starter, '请输入快递单号');
  await ship(starter, 'SF1');
  await expect(order(starter).getByText('填写单号')).toBeHidden();

  // The other side ships from the order's own page.
  await order(seller).getByText('图画书').tap();
  await expect(seller.getByText('买家已发货')).toBeVisible();
  await seller.getByRole('button', { name: '填写单号' }).tap();
  await told(seller, '请输入快递单号');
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

test('goods are sent once, from whichever page, and one exchange keeps no other waiting', async ({
  page,
}) => {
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
  await told(page, '正在处理，请稍候');
  await expect(page.getByRole('button', { name: '填写单号' })).toBeHidden();
  await page.goBack();
  await expect(page.getByText('填写单号')).toHaveCount(0);
  const steps = await mall.calls('barter/order/uporderstatus');
  expect(steps.map(({ body }) => body.courier_number)).toEqual(['SF1', 'SF2']);
});

test('needs are added, deleted and saved, but never over those that did not come', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.plan('barter/my/needs', { fail: 'status' });
  await host.open({ route: 'MyNeedsPage', token: 'demo' });
  await told(page, '请求失败');
  const needs = page.locator('[data-need]');
  await mall.plan('barter/my/needs', { delay: 500 });
  await page.getByText('编辑', { exact: true }).tap();
  await page.getByText('箱包', { exact: true }).tap();
  await expect(needs).toHaveText(['茶具杯盏', '童书绘本', '箱包']);

  await page.getByLabel('删除茶具杯盏').tap();
  for (const name of ['箱包', '鞋帽', '露营徒步']) await page.getByText(name, { exact: true }).last().tap();
  await expect(needs).toHaveText(['童书绘本', '箱包', '鞋帽']);
  await mall.plan('barter/my/upneeds', { delay: 2500 });
  await page.getByText('保存', { exact: true }).tap();
  await page.waitForTimeout(500); // sooner it would be the same tap
  // What is changed meanwhile counts as well.
  await page.getByText('编辑', { exact: true }).tap();
  await page.getByLabel('删除童书绘本').tap();
  await page.getByText('保存', { exact: true }).tap();
  await expect.poll(() => mall.calls('barter/my/upneeds')).toHaveLength(2);
  await told(page, '保存成功');
  await expect(needs).toHaveText(['箱包', '鞋帽']);
  expect((await mall.calls('barter/my/upneeds')).map(({ body }) => body.cat_id)).toEqual([
    '41,33,32',
    '33,32',
  ]);
  await page.reload();
  await expect(needs).toHaveText(['箱包', '鞋帽']);
});
