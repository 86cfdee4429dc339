import { expect, test } from '@playwright/test';
import { TestHost } from './host';
import { toast, toastShown } from './overlay';

const wxpayKeys = ['appid', 'noncestr', 'package', 'partnerid', 'prepayid', 'sign', 'timestamp'];

test('a bill at a store is paid from the balance first, and the rest by WeChat', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.act('account', { money: 20, group: 0 });
  host.answers.set('QrScanPage', 'store-5001');
  await host.open({ route: 'main', token: 'demo' });
  await page.getByRole('button', { name: '扫一扫' }).tap();
  await page.getByPlaceholder('请输入合计消费金额').pressSequentially('5x0.0.');
  await expect(page.getByText('本店享9折优惠')).toBeVisible();
  await expect(page.getByText('-5.00')).toBeVisible();

  const pay = page.getByText('立即支付');
  await pay.tap();
  await expect(toast(page)).toHaveText('请输入余额支付密码');
  await page.getByPlaceholder('请输入余额支付密码').fill('123456');
  await mall.plan('user/store/pay', { delay: 700 });
  await pay.tap();
  await pay.tap({ force: true });
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  expect(Object.keys(host.called('wxpay')[0]!.argument).sort()).toEqual(wxpayKeys);

  // A toast says how much has been paid when the WeChat payment is cancelled, and again when another amount is typed.
  await host.tell('FlutterPayState', { paystatus: 'no' });
  const rest = '余额已支付20.00元，剩余25.00元未支付';
  await toastShown(page, rest);
  await expect(page.getByText(rest)).toBeVisible();
  await expect(page.getByText('我的余额0.00')).toBeVisible();
  const amount = page.getByPlaceholder('请输入合计消费金额');
  await amount.fill('500');
  await toastShown(page, rest);
  await expect(page.getByText(rest)).toBeHidden();
  await amount.fill('50');

  // The next try continues the same bill, even if WeChat couldn't be opened.
  await mall.plan('user/account/pay', { fail: 'refused' });
  await pay.tap();
  await toastShown(page, new RegExp(`.，${rest}$`));
  await pay.tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(2);
  expect((await mall.calls('user/store/pay')).map(({ body }) => body)).toEqual([
    { strkey: 'store-5001', price: '50.00', password: '123456' },
  ]);
  await mall.act('payment/received');
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await expect(page.getByRole('dialog')).toContainText('支付成功消费基金：20.00\n微信支付：25.00');
  await page.goBack();
  await expect(pay).toBeHidden();
  await expect(page.getByText('0.00', { exact: true }).first()).toBeVisible();
  await expect(toast(page)).toHaveCount(0);
});

test('a shopper who leaves a half-paid bill is told how much has been paid', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.act('account', { money: 20, group: 0 });
  host.answers.set('QrScanPage', 'store-5001');
  await host.open({ route: 'main', token: 'demo' });
  const amount = page.getByPlaceholder('请输入合计消费金额');
  const pay = async (sum: string) => {
    if (!(await amount.isVisible())) await page.getByRole('button', { name: '扫一扫' }).tap();
    await amount.fill(sum);
    await page.getByPlaceholder('请输入余额支付密码').fill('123456');
    await page.getByText('立即支付').tap();
  };
  await mall.plan('user/account/pay', { delay: 700 });
  await pay('50');
  await expect.poll(() => mall.calls('user/account/pay')).toHaveLength(1);
  await page.goBack();
  await expect(toast(page)).toHaveText('余额已支付20.00元，剩余25.00元未支付');
  await expect(page.getByText('0.00', { exact: true }).first()).toBeVisible();
  expect(host.called('wxpay')).toEqual([]);

  // The same toast appears if the shopper has left the page before WeChat reports that the payment was cancelled.
  await expect(toast(page)).toBeHidden();
  await mall.act('account', { money: 20 });
  await pay('60');
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  await page.goBack();
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await expect(toast(page)).toHaveText('余额已支付20.00元，剩余34.00元未支付');

  // If no report comes from WeChat, a toast says so, and the shopper is asked before the same bill is paid again.
  await expect(toast(page)).toBeHidden();
  await mall.act('account', { money: 20 });
  await pay('60');
  await expect.poll(() => host.called('wxpay')).toHaveLength(2);
  await page.goBack();
  await toastShown(page, '余额已支付20.00元，剩余34.00元未收到支付结果');
  await pay('60');
  await page.getByText('仍要提交').tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(3);
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await page.goBack();

  // The toast appears again when the shopper leaves, even if they have seen it on the page.
  await expect(toast(page)).toBeHidden();
  await pay('70');
  await expect.poll(() => host.called('wxpay')).toHaveLength(4);
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await toastShown(page, '余额已支付20.00元，剩余43.00元未支付');
  await page.goBack();
  await toastShown(page, '余额已支付20.00元，剩余43.00元未支付');

  await mall.act('account', { money: 100 });
  await mall.plan('user/store/pay', { fail: 'lost' });
  await pay('10');
  await page.getByRole('dialog').getByText('查看记录').tap();
  await expect(page.getByText('老城早茶楼', { exact: true }).first()).toBeVisible();
  // By now the mall has refunded the 20.00 that the balance had paid towards the previous bill.
  await expect(page.getByText('111.00', { exact: true }).last()).toBeVisible();
  // After going back, there is no form left that could pay the same bill again.
  await page.goBack();
  await expect(amount).toBeHidden();
  await page.getByRole('button', { name: '扫一扫' }).tap();
  await expect(amount).toBeVisible();
  // The store's discount ends after the scan.
  await mall.act('store/share', { id: 5001, share: 100 });
  await pay('20');
  await page.getByText('仍要提交').tap();
  await toastShown(page, '金额有变化，请确认后再提交');
  await page.getByText('立即支付').tap();
  await expect(page.getByRole('dialog')).toContainText('消费基金:20.00');
});
