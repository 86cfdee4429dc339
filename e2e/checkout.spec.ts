import { expect, type Page, test } from '@playwright/test';
import { tapTwice } from './gestures';
import { openModule } from './host';
import { toast, toastShown } from './overlay';
import { loginExpired, signIn } from './ownPage';

const info = (page: Page, title: string) => page.locator(`[data-pay-info=${title}]`);
const submit = (page: Page) => page.getByText('提交订单', { exact: true });

/** Opens the checkout of a phone for 1599. The balance of 1286.50 doesn't cover it. */
async function buyNow(page: Page) {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await page.getByText('云杉 S7 青春版').tap();
  await page.getByText('立即购买').tap();
  await expect(page.getByText('订单确认')).toBeVisible();
  return host;
}

test('an order with a changed address and shipping is placed and paid only once', async ({ page }) => {
  const host = await buyNow(page);
  const { mall } = host;
  await page.getByText('林小满').tap();
  await page.getByText('林建国').tap();
  await expect(page.locator('[data-address]')).toContainText('林建国  13900139000');

  await page.getByText('配送方式').tap();
  await page.getByRole('dialog').getByText('次日达').tap();
  await page.getByText('确定').tap();
  await expect(page.locator('[data-shipping]')).toContainText('次日达');
  // Opening the choice again doesn't change it.
  await page.getByText('配送方式').tap();
  await page.getByText('确定').tap();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.locator('[data-shipping]')).toContainText('次日达');
  await expect(info(page, '运费')).toHaveText('￥12.0');
  await expect(info(page, '合计金额')).toHaveText('￥1611.00');
  await expect(info(page, '消费金支付')).toHaveText('1286.50');
  await expect(info(page, '微信支付')).toHaveText('￥324.50');
  await expect(page.getByText('实付款：')).toHaveText('实付款：￥324.50');

  await submit(page).tap();
  await expect(toast(page)).toHaveText('请输入余额支付密码');
  expect(await mall.calls('flow/down')).toEqual([]);
  await expect(toast(page)).toBeHidden();

  await page.getByPlaceholder('请输入消费金支付密码').fill('123456');
  await mall.forget();
  await mall.plan('payment/pay', { delay: 500 });
  await tapTwice(submit(page));
  // The loading layer can be tapped away while the payment is being prepared.
  await expect.poll(() => mall.calls('payment/pay')).toHaveLength(1);
  await page.locator('[data-overlay=loading]').tap();
  await submit(page).tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  expect((await mall.calls()).map(({ endpoint }) => endpoint)).toEqual([
    'user/checked/payPassword',
    'flow/creatorder',
    'flow/down',
    'payment/pay',
  ]);
  const [placed] = await mall.calls('flow/down');
  expect(placed!.body).toMatchObject({ consignee: 52, shipping: [{ ru_id: 11, shipping_id: 32 }] });
  expect(Object.keys(host.called('wxpay')[0]!.argument).sort()).toEqual(
    ['appid', 'noncestr', 'package', 'partnerid', 'prepayid', 'sign', 'timestamp'].sort(),
  );

  await host.tell('FlutterPayState', { paystatus: 'no' });
  await toastShown(page, '取消支付');
  await submit(page).tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(2);
  expect(await mall.calls('flow/down')).toHaveLength(1);
  const paid = await mall.calls('payment/pay');
  expect(paid[1]!.body.id).toBe(paid[0]!.body.id);

  await mall.act('payment/received');
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await expect(page.getByText('商城订单')).toBeVisible();
  await expect(page.getByText('订单确认')).toBeHidden();
  await page.getByLabel('返回').last().tap();
  await expect(page.getByText('立即购买')).toBeVisible();
});

test('the checkout shows why the mall refuses an order', async ({ page }) => {
  const { mall } = await buyNow(page);
  await page.getByPlaceholder('请输入消费金支付密码').fill('1');
  // An answer without an order is a failure, even if its code says success.
  await mall.plan('flow/down', { answer: { code: 0, data: { error: 1 } } });
  for (const refusal of ['订单提交失败', '支付密码错误']) {
    await submit(page).tap();
    await expect(page.getByRole('dialog')).toContainText(refusal);
    await page.getByText('知道了').tap();
    await expect(page.getByRole('dialog')).toBeHidden();
  }

  const unset = '您还没有支付密码，请先设置支付密码';
  await mall.plan('user/checked/payPassword', { answer: { code: 1, data: { msg: unset } } });
  await submit(page).tap();
  await expect(page.getByRole('dialog')).toContainText(unset);
  await page.getByText('去设置').tap();
  await expect(page.getByText('订单确认')).toBeHidden();
});

test('products that a store doesn’t ship can’t be ordered', async ({ page }) => {
  const host = await openModule(page, { route: 'cart', token: 'demo' });
  const stores = ['山野食集', '远山户外'].map((shop_name) => ({ shop_list: [{ shop_name }] }));
  const answer = { code: 0, data: { data: { cart_goods_list: { list: stores } } } };
  const canOnlyBeLeft = async (leave: () => Promise<unknown>) => {
    await expect(page.getByRole('dialog')).toContainText(
      '山野食集、远山户外店铺没有设置配送信息，暂不支持购买',
    );
    await expect(submit(page)).toHaveCount(0);
    await leave();
    await expect(page.getByText('订单确认')).toBeHidden();
    await expect(page.getByText('去结算')).toBeVisible();
  };
  await host.mall.plan('flow', { answer });
  await page.getByText('去结算').tap();
  await canOnlyBeLeft(() => page.getByText('确认', { exact: true }).tap());

  // The stores stop shipping while the checkout is open.
  await page.getByText('去结算').tap();
  await page.getByPlaceholder('密码').fill('123456');
  await host.mall.plan('flow', { answer });
  await submit(page).tap();
  await canOnlyBeLeft(() => page.goBack());
  expect(await host.mall.calls('flow/down')).toEqual([]);
});

test('the route submit_order places no order without products', async ({ page }) => {
  const host = await openModule(page, { route: 'submit_order', token: 'demo' });
  await page.getByText('提交订单(0)').tap();
  await expect(toast(page)).toHaveText('未选择购买方式');
  expect(await host.mall.calls()).toEqual([]);
});

test('after somebody else has signed in, the checkout shows their own address', async ({ page }) => {
  const { mall } = await buyNow(page);
  await mall.plan('user/checked/payPassword', { answer: loginExpired });
  await submit(page).tap();
  const home = { id: 77, consignee: '周明', mobile: '13511112222', address: '滨江路3号', default: 1 };
  await mall.plan('user/address/list', { answer: { code: 0, data: [home] }, times: 9 });
  await signIn(page);
  await expect(page.locator('[data-address]')).toContainText('周明');
});
