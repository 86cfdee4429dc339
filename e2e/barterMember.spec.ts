import { expect, type Page, type Route, test } from '@playwright/test';
import { drag } from './gestures';
import { openModule, openPage, TestHost } from './host';
import { nothingCovers, toastShown } from './overlay';
import { signIn } from './ownPage';
import { thiefPage } from './thief';

const submitButton = (page: Page) => page.getByText('提交', { exact: true });

async function addPhoto(page: Page, side: string) {
  await page.getByRole('button', { name: side }).tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('我的相册').tap();
  await (await chooser).setFiles('public/assets/images/icon/zupo/bg_top_img.png');
}

test('an identity is verified with a code and two photos', async ({ page }) => {
  const host = await openModule(page, { route: 'certificationInformation', token: 'demo' });
  const { mall } = host;
  const submit = submitButton(page);

  await submit.tap();
  await toastShown(page, '请输入您的姓名');
  await page.getByPlaceholder('请输入您的姓名').fill('林小满');
  await page.getByPlaceholder('请输入您的身份证号码').fill('11010519491231002x');
  await page.getByText('获取验证码').tap();
  await toastShown(page, '请输入手机号');
  await page.getByPlaceholder('请输入您的手机号码').fill('13800138000');
  await page.getByText('获取验证码').tap();
  await toastShown(page, '发送成功');
  await expect(page.getByText(/^5\d秒$/)).toBeVisible();
  await page.getByPlaceholder('请输入验证码').fill('123456');

  await addPhoto(page, '请上传身份证人像面');
  await addPhoto(page, '请上传身份证国徽面');
  await expect.poll(() => mall.calls('barter/goods/upload')).toHaveLength(2);
  await mall.plan('barter/goods/upload', { answer: { status: { succeed: 0, error_desc: '图片太大' } } });
  await addPhoto(page, '请上传身份证国徽面');
  await toastShown(page, '图片太大');
  // The earlier photo isn't sent in place of the one that failed.
  await submit.tap();
  await toastShown(page, '请上传身份证国徽面');

  // A form that is submitted during an upload is sent once the upload has finished.
  await mall.plan('barter/goods/upload', { delay: 1000 });
  await addPhoto(page, '请上传身份证国徽面');
  await submit.dispatchEvent('click');
  await page.getByText('返回主页').tap();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  const sent = await mall.calls('user/authentication');
  expect(sent.map(({ body }) => body)).toEqual([
    {
      token: 'demo',
      real_name: '林小满',
      mobile_phone: '13800138000',
      code: '123456',
      self_num: '11010519491231002X',
      front_of_id_card: expect.stringMatching(/upload\/0$/),
      reverse_of_id_card: expect.stringMatching(/upload\/2$/),
    },
  ]);
});

test('a photo upload that hangs doesn’t block the form', async ({ page }) => {
  await page.clock.install();
  const { mall } = await openModule(page, { route: 'certificationInformation', token: 'demo' });
  await page.getByPlaceholder('请输入您的姓名').fill('林小满');
  await page.getByPlaceholder('请输入您的身份证号码').fill('110105194912310021');
  await page.getByPlaceholder('请输入您的手机号码').fill('13800138000');
  await page.getByPlaceholder('请输入验证码').fill('123456');
  await addPhoto(page, '请上传身份证人像面');
  await expect.poll(() => mall.calls('barter/goods/upload')).toHaveLength(1);

  await mall.plan('barter/goods/upload', { fail: 'silent', times: 2 });
  await addPhoto(page, '请上传身份证国徽面');
  await expect.poll(() => mall.calls('barter/goods/upload')).toHaveLength(2);
  await toastShown(page, '上传中...');
  await submitButton(page).tap();
  await expect(page.locator('[data-overlay=loading]')).toBeVisible();
  await page.clock.fastForward('02:00');
  await toastShown(page, '图片上传错误');

  await addPhoto(page, '请上传身份证国徽面');
  await expect.poll(() => mall.calls('barter/goods/upload')).toHaveLength(3);
  await addPhoto(page, '请上传身份证国徽面');
  await expect.poll(() => mall.calls('barter/goods/upload')).toHaveLength(4);
  await nothingCovers(page);
  await submitButton(page).tap();
  await expect(page.getByText('返回主页')).toBeVisible();
  expect((await mall.calls('user/authentication')).map(({ body }) => body.reverse_of_id_card)).toEqual([
    expect.stringMatching(/upload\/1$/),
  ]);
});

test('exactly one address is marked as the default', async ({ page }) => {
  const host = new TestHost(page);
  await host.mall.plan('address/list', { fail: 'dropped' });
  await host.open({ route: 'ShippingAddressPage', token: 'demo' });
  await page.getByText('未获取到数据').tap();
  const addresses = page.locator('[data-address]');
  const mark = page.getByText('默认', { exact: true });
  await expect(addresses.first()).toContainText('默认');
  await addresses.last().getByRole('radio').tap();
  await expect(addresses.last().getByText('默认', { exact: true })).toBeVisible();
  await expect(mark).toHaveCount(1);
  await page.getByText('新增地址').dblclick();
  expect(host.called('MyServiceDeliveryAddressPage')).toHaveLength(1);
  await page.request.post(`${host.mall.api}user/address/delete`, { data: { id: 51 } });
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(addresses).toHaveCount(1);
});

test('two favourites can be removed without waiting for each other', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'MyCollectionPage', token: 'demo' });
  const bins = page.getByLabel('取消收藏');
  await mall.plan('user/collect/add', { delay: 2500, times: 2 });
  for (const bin of [bins.first(), bins.first(), bins.last()]) {
    await bin.tap();
    await page.waitForTimeout(300);
  }
  await expect(page.getByText('暂无收藏')).toBeVisible();
  expect(await mall.calls('user/collect/add')).toHaveLength(2);
});

test('the VIP centre shows the account of a guest who has signed in to buy', async ({ page }) => {
  await openModule(page, { route: 'VipCenterPage' });
  await page.locator('[data-vip-goods]').first().tap();
  await page.getByText('立即购买').tap();
  await signIn(page);
  await page.goBack();
  await expect(page.getByText('linxiaoman')).toBeVisible();
  await expect(page.getByText('成长值：1286.50/2000.00')).toBeVisible();
});

test('a tap on a half-visible category tab scrolls its products into view', async ({ page }) => {
  await openModule(page, { route: 'VipCenterPage', token: 'demo' });
  const category = page.getByRole('tab', { name: '居家生活' });
  await category.scrollIntoViewIfNeeded();
  await drag(page, { x: 200, y: 400 }, 0, 60);
  await expect(category).not.toBeInViewport({ ratio: 0.7 });
  await expect(page.locator('[data-suggested]')).toHaveCount(0);
  const { x, y } = (await category.boundingBox())!;
  await page.touchscreen.tap(x + 20, y + 10);
  await expect(page.locator('[data-suggested]').first()).toBeInViewport({ ratio: 0.9 });
});

test('only the value tree’s own server can start a WeChat payment', async ({ page }) => {
  const host = await openPage(page, '衡值树');
  const tree = page.frameLocator('iframe');
  const pay = async (report: 'yes' | 'no') => {
    await tree.getByText('微信支付浇水').tap();
    await expect.poll(() => host.called('wxpay')).toHaveLength(report === 'no' ? 1 : 2);
    await host.tell('FlutterPayState', { paystatus: report });
  };
  await pay('no');
  await expect(tree.getByRole('status')).toHaveText('支付未完成');
  await page.waitForTimeout(600); // a tap that follows sooner would count as part of a double tap
  await pay('yes');
  await expect(tree.getByRole('status')).toHaveText('支付成功，小树长高了');
  expect(host.called('wxpay')[0]!.argument).toMatchObject({ prepayid: 'wxT20240501001', canPay: '1' });
  // If several payments are requested in quick succession, only the last one opens.
  await host.mall.plan('pay_tree', { fail: 'refused' });
  await host.mall.plan('pay_tree', { delay: 1000, times: 3 });
  await tree.locator('body').evaluate(async () => {
    const { getOrderSn } = window as unknown as { getOrderSn: MessagePort };
    for (const order of ['T1,8801', 'T2,8801', 'T3,8801', 'T2,8801']) {
      getOrderSn.postMessage(order);
      await new Promise((resolve) => setTimeout(resolve, 300));
    }
  });
  await expect.poll(() => host.called('wxpay')).toHaveLength(3);
  expect((await host.mall.calls('pay_tree')).at(-1)!.body).toEqual({ order_sn: 'T2', user_id: '8801' });

  // The loading layer shows while a page of the tree loads. A double tap on the back arrow goes back only one page.
  const late = new Promise<Route>((asked) => void page.route(/act=records/, asked));
  await tree.getByText('浇水记录').tap();
  const records = await late;
  await expect(page.locator('[data-overlay=loading]')).toBeVisible();
  await records.continue();
  await expect(tree.getByText('今天 10 克')).toBeVisible();
  await nothingCovers(page);
  await page.getByLabel('返回').last().dblclick();
  await expect(tree.getByText('第 3 级')).toBeVisible();

  const thief = await thiefPage(
    host.mall,
    `<button onclick="getOrderSn.postMessage('1,2'); jsToNative.postMessage('teturn')">steal</button>`,
  );
  await page.frames()[1]!.evaluate((address) => location.replace(address), thief);
  await tree.getByText('steal').tap();
  await page.waitForTimeout(500);
  expect(host.called('wxpay')).toHaveLength(3);

  // First back to the tree, then back to the module.
  await page.getByLabel('返回').last().tap();
  await tree.getByText('返回商城').tap();
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('saving the list of needs keeps entries that couldn’t be loaded at first', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.plan('barter/my/needs', { fail: 'status' });
  await host.open({ route: 'MyNeedsPage', token: 'demo' });
  await toastShown(page, '请求失败');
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
  await page.waitForTimeout(500); // a tap that follows sooner would count as part of a double tap
  // Changes made while the list is being saved are saved, too.
  await page.getByText('编辑', { exact: true }).tap();
  await page.getByLabel('删除童书绘本').tap();
  await page.getByText('保存', { exact: true }).tap();
  await expect.poll(() => mall.calls('barter/my/upneeds')).toHaveLength(2);
  await toastShown(page, '保存成功');
  await expect(needs).toHaveText(['箱包', '鞋帽']);
  expect((await mall.calls('barter/my/upneeds')).map(({ body }) => body.cat_id)).toEqual([
    '41,33,32',
    '33,32',
  ]);
  await page.reload();
  await expect(needs).toHaveText(['箱包', '鞋帽']);
});
