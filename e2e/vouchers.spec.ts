import { expect, type Page, test } from '@playwright/test';
import { chime } from '../dev/chime';
import { TestHost } from './host';
import { noticeHost, noticeServer } from './notices';
import { toast, toastShown } from './overlay';
import { loginExpired, signIn } from './ownPage';

const close = (page: Page) => page.getByRole('dialog').getByRole('button').last();

interface Account {
  money: number;
  group?: number;
}

/** Opens a page by its name in `dev/showcase/pages.tsx`, for a user with this account. */
async function openFor(
  page: Page,
  name: string,
  account: Account,
  prepare?: (host: TestHost) => Promise<unknown>,
) {
  const host = new TestHost(page);
  await host.mall.act('account', { group: 0, ...account });
  await host.open({ route: '', token: 'demo', notice_host: noticeHost }, 'dev/showcase.html#pages');
  await prepare?.(host);
  await page.getByText(name, { exact: true }).tap();
  return host;
}

test('another tap continues the payment of an unpaid voucher order', async ({ page }) => {
  const host = await openFor(page, '团购商品', { money: 30 });
  const { mall } = host;
  await page.getByText('立即购买').tap();
  await expect(page.getByText('￥68.00').first()).toBeVisible();
  const submit = page.getByText('提交订单', { exact: true }).last();
  await submit.tap();
  await expect(toast(page)).toHaveText('请输入余额支付密码');
  await page.getByPlaceholder('输入支付密码').fill('123456');
  // The app may not report how the first payment ended.
  await submit.tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await submit.tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(2);
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await toastShown(page, '取消支付');
  // Changing the quantity makes it a new order.
  await page.getByRole('button', { name: '+', exact: true }).tap();
  await submit.tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(3);
  // Some malls charge the balance before WeChat has paid the rest.
  await mall.act('account', { money: 0 });
  await host.tell('FlutterPayState', { paystatus: 'no' });
  const rest = '余额已支付30.00元，剩余166.00元未支付';
  await toastShown(page, rest);
  await expect(page.getByText(rest)).toBeVisible();
  await submit.tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(4);
  await expect(page.getByText(rest)).toBeHidden();
  const calls = await mall.calls('flow/fictitious/down');
  expect(calls.map(({ body }) => [body.number, body.orderId])).toEqual([
    [1, undefined],
    [1, 9021],
    [2, undefined],
    [2, 9022],
  ]);
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await expect(page.getByRole('dialog')).toContainText('余额支付：￥30.00\n微信支付：￥166.00');
  await close(page).tap();
  await expect(submit).toBeHidden();
  // The next purchase starts without a question about this one.
  await page.getByText('立即购买').tap();
  await submit.tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(5);
});

test('a voucher order that was paid by WeChat is not offered for payment again', async ({ page }) => {
  const host = await openFor(page, '我的提货券', { money: 0 });
  await page.getByText('去付款').nth(1).tap();
  const submit = page.getByText('提交订单', { exact: true }).last();
  await submit.tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  // Another tap can't pay the order again while its result is loading.
  await host.mall.plan('home/user/index', { delay: 2500 });
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await submit.evaluate((button: HTMLElement) => button.click());
  await expect(page.getByText('支付确认中')).toBeVisible();
  const paid = await host.mall.calls('flow/fictitious/down');
  expect(paid.map(({ body }) => [body.orderId, body.number])).toEqual([[9006, 3]]);
  await host.mall.act('payment/received');
  await expect(page.getByText('支付确认中')).toBeHidden();
  await expect(page.getByText('提货券', { exact: true }).first()).toBeVisible();
});

test('nothing is ordered before the balance is known', async ({ page }) => {
  const host = await openFor(page, '团购商品', { money: 100 });
  const { mall } = host;
  await mall.plan('home/user/index', { delay: 1500, fail: 'dropped' });
  await page.getByText('立即购买').tap();
  const submit = page.getByText('提交订单', { exact: true }).last();
  await submit.tap();
  // The first request failed. The tap has loaded the balance again, which shows that its password is needed.
  await expect(page.getByText('我的消费金100.0')).toBeVisible();
  await expect(toast(page)).toHaveText('请输入余额支付密码');
  expect(await mall.calls('home/user/index')).toHaveLength(2);
  expect(await mall.calls('flow/fictitious/down')).toEqual([]);

  await page.getByPlaceholder('输入支付密码').fill('123456');
  await mall.plan('flow/fictitious/down', { fail: 'lost' });
  await submit.tap();
  await page.getByText('查看订单').tap();
  await expect(page.getByText('未使用').first()).toBeVisible();
  expect(await mall.calls('flow/fictitious/down')).toHaveLength(1);
  await mall.act('account', { money: 0 });
  await page.goBack();
  await page.getByText('立即购买').tap();
  await page.waitForTimeout(500);
  await submit.tap();
  await page.getByText('仍要提交').tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
});

test('a voucher is never sold for more than the price shown', async ({ page }) => {
  const { mall } = await openFor(page, '限时秒杀', { money: 100 });
  // The first two are products of the mall, the third one is a voucher.
  await page.getByRole('button', { name: '秒杀价' }).nth(2).tap();
  const submit = page.getByText('提交订单', { exact: true }).last();
  const order = async () => {
    await page.getByText('立即购买').tap();
    await page.getByPlaceholder('输入支付密码').fill('123456');
    await mall.plan('balance/checked/password', { delay: 700 });
    await submit.tap();
  };
  await order();
  await expect.poll(() => mall.calls('balance/checked/password')).toHaveLength(1);
  await page.goBack();
  await toastShown(page, '已返回，没有提交');

  await order();
  await expect(page.getByText('￥15.96').last()).toBeVisible();
  await mall.act('flashSale/ends', { seconds: 0 });
  await mall.act('account', { money: 20 });
  await expect(toast(page)).toHaveText('金额有变化，请确认后再提交');
  await expect(page.getByText('￥22.80').last()).toBeVisible();
  await expect(toast(page)).toBeHidden();
  expect(await mall.calls('flow/fictitious/down')).toEqual([]);
  // Money that arrives in the meantime is used as well, and the dialog doesn't mention a payment by WeChat.
  await mall.plan('flow/fictitious/down', { delay: 700 });
  await submit.tap();
  await expect.poll(() => mall.calls('flow/fictitious/down')).toHaveLength(1);
  await mall.act('account', { money: 100 });
  await expect(page.getByRole('dialog')).toContainText('本次支付扣除余额：22.80');
  expect((await mall.calls('flow/fictitious/down'))[0]!.body.sec_id).toBe(1);
});

test('a flash sale also applies on the store’s page, up to its limit', async ({ page }) => {
  await openFor(page, '附近店铺', { money: 50 });
  await page.getByText('鲜虾饺皇').tap();
  await page.getByText('立即购买').tap();
  for (let taps = 0; taps < 3; taps++) await page.getByRole('button', { name: '+', exact: true }).tap();
  await expect(toast(page)).toHaveText('该商品限购3件');
  await expect(toast(page)).toBeHidden();
  await page.getByPlaceholder('输入支付密码').fill('123456');
  await page.getByText('提交订单', { exact: true }).last().tap();
  await expect(page.getByRole('dialog')).toContainText('本次支付扣除余额：47.88');
});

test('vouchers can be refunded and reviewed from their list', async ({ page }) => {
  const { mall } = await openFor(page, '我的提货券', { money: 100 });
  // A lost answer to a payment causes no warning when the shopper requests a refund.
  await page.getByText('去付款').first().tap();
  await page.getByPlaceholder('输入支付密码').fill('123456');
  await mall.plan('flow/fictitious/down', { fail: 'lost' });
  await page.getByText('提交订单', { exact: true }).last().tap();
  await page.getByText('查看订单').tap();
  await expect(page.getByText('去付款')).toHaveCount(2);
  await mall.forget();
  await page.getByRole('tab', { name: '待使用' }).tap();
  await expect(page.getByText('未使用')).toHaveCount(5);
  const refund = async (answer: string) => {
    await page.getByText('申请退款').first().tap();
    await page.getByText('计划有变').tap();
    await page.getByText('申请退款').last().tap();
    await page.getByRole('dialog').getByText(answer, { exact: true }).last().tap();
  };
  await mall.plan('order/aftersale/create', { fail: 'dropped' });
  await refund('退款');
  await page.getByText('查看订单').tap();
  await page.waitForTimeout(500);
  await refund('仍要提交');
  await expect(toast(page)).toHaveText('退款申请已提交');
  await expect(page.getByText('未使用')).toHaveCount(4);
  expect((await mall.calls('order/aftersale/create'))[0]!.body).toMatchObject({
    orderid: 9001,
    reason_id: 22,
  });
  // The list is loaded once for the tab, and once after each try.
  expect(await mall.calls('user/order/list')).toHaveLength(3);

  await page.getByRole('tab', { name: '待点评' }).tap();
  await page.getByText('去点评').first().tap();
  const text = page.getByPlaceholder('客观的评价一下');
  await text.fill('毛肚很新鲜');
  async function addPhoto() {
    await page.getByRole('button', { name: '添加照片' }).tap();
    const chooser = page.waitForEvent('filechooser');
    await page.getByText('相册').tap();
    await (await chooser).setFiles('public/assets/images/icon/zupo/bg_top_img.png');
  }
  await addPhoto();
  await expect(page.locator('img[src*="/upload/"]')).toHaveCount(1);
  await mall.plan('upload', { answer: { code: 1 } });
  await addPhoto();
  await expect(toast(page)).toHaveText('图片上传错误');
  await expect(page.locator('img[src*="/upload/"]')).toHaveCount(1);
  // A photo that is still being uploaded isn't lost if the shopper taps the loading layer away and submits.
  await mall.plan('upload', { delay: 2000 });
  await addPhoto();
  const waiting = page.locator('[data-overlay=loading]');
  await waiting.tap();
  await mall.plan('goods/fictitious/create_comment', { fail: 'lost' });
  const submit = page.getByText('提交', { exact: true });
  await submit.tap();
  // The submitted text can no longer be changed.
  await waiting.tap();
  await text.tap({ force: true });
  await expect(waiting).toBeVisible();
  await expect(text).not.toBeFocused();
  await page.getByText('查看订单').tap();
  await expect(page.getByText('去点评')).toHaveCount(3);
  const [review] = await mall.calls('goods/fictitious/create_comment');
  expect(review!.body.img_url).toMatch(/^[^,]+\/0,[^,]+\/1,$/);
  await page.getByText('去点评').first().tap();
  await text.fill('不错');
  await submit.tap();
  await expect(page.getByText('点评成功')).toBeVisible();
  await close(page).tap();
  await expect(page.getByText('去点评')).toHaveCount(2);
});

test('the merchant’s page announces payments until it is closed', async ({ page }) => {
  await page.clock.install();
  const server = await noticeServer(page);
  const host = await openFor(page, '商家服务', { money: 0, group: 2 });
  await expect.poll(() => server.heard).toEqual([{ bid: 5001, type: '1' }]);
  server.heard.length = 0;
  server.say('3', chime());
  await expect.poll(() => server.heard).toEqual([{ bid: 5001, type: '2' }]);
  server.say('3', 'https://notices.example/none.mp3');
  server.say('addauction');
  await expect.poll(() => server.heard.length).toBe(3);
  expect(server.heard).toContainEqual({ type: 'addauction' });
  await page.route('**/silent.mp3', () => {});
  const silent = page.waitForRequest('**/silent.mp3');
  server.say('3', 'https://notices.example/silent.mp3');
  await silent;
  await page.clock.fastForward(10_000);
  await expect.poll(() => server.heard.length).toBe(4);

  await page.getByText('关闭语音').tap();
  await expect(page.getByText('开启语音')).toBeVisible();
  await page.getByRole('tab', { name: '提货券' }).tap();
  await page.getByText('去核销').tap();
  await expect.poll(() => host.called('QrScanPage')).toHaveLength(1);
  for (const [code, title] of [
    ['66089002', '核销成功'],
    ['66089002', '该券已使用'],
    ['66089007', '没有收到提交结果'],
  ]) {
    if (code === '66089007') await host.mall.plan('business/order/writeoff', { fail: 'lost' });
    host.answers.set('QrScanPage', code);
    await page.waitForTimeout(600);
    await page.getByText('去核销').tap();
    await expect(page.getByRole('dialog')).toContainText(title!);
    await close(page).tap();
  }
  expect(await host.mall.calls('business/order/writeoff')).toHaveLength(3);
  await expect(page.getByText('小满')).toHaveCount(2);
  host.answers.set('QrScanPage', '66089002');
  await host.mall.plan('business/order/writeoff', { delay: 1000 });
  await page.getByText('去核销').tap();
  await expect.poll(() => host.mall.calls('business/order/writeoff')).toHaveLength(4);
  await page.goBack();
  await expect.poll(() => server.connections).toBe(0);
  await toastShown(page, '该券已使用');
});

test('the merchant’s page announces the payments of the store whose code it shows', async ({ page }) => {
  const server = await noticeServer(page);
  const { mall } = await openFor(page, '商家服务', { money: 0, group: 2 });
  await expect.poll(() => server.heard).toEqual([{ bid: 5001, type: '1' }]);
  await mall.plan('seller/upvoice', { answer: loginExpired });
  await page.getByText('关闭语音').tap();
  const code = { code: 0, msg: '', data: { ru_id: 5002, seller_name: '另一家店' } };
  await mall.plan('store/writeoff/qrcode', { answer: { code: 0, data: code } });
  await signIn(page);
  await expect(page.getByText('另一家店收款码')).toBeVisible();
  await expect.poll(() => server.heard.at(-1)).toEqual({ bid: 5002, type: '1' });
  expect(server.connections).toBe(1);
});

test('a voucher is crossed out as soon as the store has redeemed it', async ({ page }) => {
  const server = await noticeServer(page);
  await openFor(page, '出示提货券', { money: 0 }, async ({ mall }) => {
    for (const endpoint of ['home/user/index', 'business/order/detail'])
      await mall.plan(endpoint, { fail: 'refused' });
  });
  await page.getByText('未获取到数据').tap();
  await expect(page.getByText('66089002')).toBeVisible();
  await expect.poll(() => server.heard).toHaveLength(1);
  server.say('3');
  await expect(page.getByText('二维码已使用')).toBeVisible();
});
