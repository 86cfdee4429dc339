import { expect, type Page, test } from '@playwright/test';
import { tapTwice } from './gestures';
import { openModule } from './host';
import { nothingCovers, toast, toastShown } from './overlay';

const orders = (page: Page) => page.locator('[data-order]');

async function openOrder(page: Page, index: number) {
  const host = await openModule(page, { route: 'order_list', token: 'demo' });
  await orders(page).nth(index).tap();
  await expect(page.getByText('订单编号：')).toBeVisible();
  await nothingCovers(page);
  return host;
}

async function addPhoto(page: Page) {
  await page.getByText('点击上传').tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('从相册选择').tap();
  await (await chooser).setFiles('public/assets/images/orlune/blue_location.png');
}

async function fillInForm(page: Page) {
  await page.getByText('售后理由').tap();
  await page.getByText('确定', { exact: true }).tap();
  await page.getByPlaceholder('请填写备注说明').fill('少了一包');
}

test('a refund with two photos is requested only once', async ({ page }) => {
  const { mall } = await openOrder(page, 1);
  const submit = page.getByText('提交', { exact: true });
  const remark = page.getByPlaceholder('请填写备注说明');
  const fillIn = async () => {
    await page.getByText('申请售后').tap();
    await expect(page.getByText('我要退货退款')).toBeHidden();
    await page.getByText('我要退款(无需退货)').tap();
    await expect(page.getByText('退款金额').locator('..')).toContainText('￥178.00');
    await submit.tap();
    await toastShown(page, '请选择售后理由');
    await page.getByText('售后理由').tap();
    await page.getByText('确定', { exact: true }).tap();
    await submit.tap();
    await toastShown(page, '请填写备注说明');
    await remark.fill('拍错了');
  };
  await fillIn();
  await mall.plan('order/aftersale/create', { fail: 'dropped' });
  await submit.tap();
  await page.getByText('查看订单').tap();
  await expect(orders(page).nth(1)).toContainText('待发货');
  await orders(page).nth(1).tap();
  await fillIn();

  await mall.plan('upload', { answer: { code: 0, data: {} } });
  await addPhoto(page);
  await toastShown(page, '上传失败');
  for (let photos = 1; photos <= 2; photos++) {
    await addPhoto(page);
    await expect(page.getByLabel('删除照片')).toHaveCount(photos);
    await toastShown(page, '上传完成');
  }

  await mall.plan('order/aftersale/create', { fail: 'refused' });
  await submit.tap();
  await page.getByText('仍要提交').tap();
  await toastShown(page, '操作失败，请稍后重试');
  await mall.forget();
  await tapTwice(submit);
  await expect(toast(page)).toHaveText('提交成功，等待审核');
  await expect(page.getByText('申请退款', { exact: true })).toHaveCount(1);
  await expect(page.getByText('订单详情')).toBeHidden();
  await expect(orders(page).nth(1)).toContainText('申请退款');

  const sent = await mall.calls('order/aftersale/create');
  expect(sent).toHaveLength(1);
  expect(sent[0]!.body).toMatchObject({
    orderid: '7022',
    cargo_status: '0',
    return_type: 3,
    reason_id: '1',
    remark: '拍错了',
    imgurl: expect.stringMatching(/^http\S+upload\/0,http\S+upload\/1$/),
  });

  await orders(page).nth(1).tap();
  await page.getByText('售后详情').tap();
  await expect(page.getByText('等待商家审核')).toBeVisible();
  await mall.plan('order/aftersale/cancel', { fail: 'refused' });
  await page.getByText('撤销申请').tap();
  await toastShown(page, '操作失败，请稍后重试');
  await page.getByText('撤销申请').tap();
  await expect(orders(page).nth(1)).toContainText('待发货');
  await expect(orders(page).nth(1)).toBeVisible();
  await orders(page).nth(1).tap();
  await expect(page.getByText('申请售后')).toBeVisible();
});

test('a return shows the parcel number that the shopper has entered', async ({ page }) => {
  const { mall } = await openOrder(page, 4);
  await mall.plan('order/aftersale/detail', { fail: 'status' });
  await page.getByText('售后详情').tap();
  await toastShown(page, '未知错误');
  await page.getByText('未获取到数据').tap();
  await expect(page.getByText('请尽快将需退款的货物邮寄以下地址')).toBeVisible();
  await nothingCovers(page);
  const submit = page.getByText('提交', { exact: true });
  await mall.plan('order/aftersale/information', { fail: 'dropped' });
  await mall.plan('order/aftersale/information', { delay: 2500 });
  const lookUp = () => page.getByText('查看售后详情').tap();
  // If the form is opened again before the answer comes, it closes once the request has succeeded.
  const goBack = async () => {
    await expect.poll(() => mall.calls('order/aftersale/information')).toHaveLength(2);
    await page.goBack();
    await page.getByText('已寄出').tap();
  };
  for (const goOn of [lookUp, goBack]) {
    await page.getByText('已寄出').tap();
    await page.getByPlaceholder('请填写物流公司名称').fill('顺达快递');
    await submit.tap();
    await toastShown(page, '请填写完整物流信息');
    await page.getByPlaceholder('请填写物流单号').fill('SD1234567890');
    await page.getByPlaceholder('请输入收件人电话').fill('13800138000');
    await submit.tap();
    await goOn();
  }

  await expect(page.getByText('SD1234567890')).toBeVisible();
  await expect(page.getByText('请尽快将需退款的货物邮寄以下地址')).toBeHidden();
  expect((await mall.calls('order/aftersale/information'))[1]!.body).toEqual({
    ret_id: '301',
    shipping_name: '顺达快递',
    invoice_no: 'SD1234567890',
    mobile_phone: '13800138000',
    img: '',
    remark: '',
  });
  await page.getByText('查看物流').tap();
  await expect(page.getByText('物流跟踪')).toBeVisible();
});

test('the mall and the application’s page distinguish a refund from a return', async ({ page }) => {
  const { mall } = await openOrder(page, 9);
  await page.getByText('申请售后').tap();
  await page.getByText('我要退货退款').tap();
  await page.getByText('售后理由').tap();
  await page.getByRole('option', { name: '收到商品破损' }).tap();
  await page.getByText('确定', { exact: true }).tap();
  await page.getByPlaceholder('请填写备注说明').fill('少了一包');
  await mall.plan('order/aftersale/create', { fail: 'refused' });
  await page.getByText('提交', { exact: true }).tap();
  await toastShown(page, '操作失败，请稍后重试');
  const [asked] = await mall.calls('order/aftersale/create');
  expect(asked!.body).toMatchObject({ cargo_status: '1', return_type: '1', reason_id: '3' });
  expect((await mall.calls('order/return'))[0]!.body.type).toBe('1');
  // The page from which the form was opened is still there.
  await page.goBack();
  await page.getByText('我要退款(无需退货)').tap();
  await fillInForm(page);
  // The shopper goes back and opens the form again. When the answer comes, the order list still opens, because there
  // is nothing left to apply for.
  await mall.plan('order/aftersale/create', { delay: 3000 });
  await page.getByText('提交', { exact: true }).tap();
  await expect.poll(() => mall.calls('order/aftersale/create')).toHaveLength(2);
  await page.goBack();
  await page.getByText('我要退款(无需退货)').tap();
  await expect(page.getByText('售后理由')).toBeVisible();
  await orders(page).nth(9).tap();
  await page.getByText('售后详情').tap();
  await expect(page.getByText('退款信息')).toBeVisible();
  await expect(page.getByText('退款详情')).toBeVisible();

  await page.goBack();
  await mall.act('aftersale/decide', { agree: false });
  await page.getByText('售后详情').tap();
  await expect(page.getByText('商品已影响二次销售')).toBeVisible();
  await page.getByText('再次申请').tap();
  await expect(page.getByText('售后理由')).toBeVisible();
});

test('a shopper who has seen the last application can send the next one without a warning', async ({
  page,
}) => {
  const { mall } = await openOrder(page, 1);
  const submit = page.getByText('提交', { exact: true });
  const openApplication = async () => {
    await orders(page).nth(1).tap();
    await page.getByText('售后详情').tap();
  };
  const apply = async () => {
    await page.getByText('申请售后').tap();
    await page.getByText('我要退款(无需退货)').tap();
    await fillInForm(page);
    await submit.tap();
  };
  await mall.plan('order/aftersale/create', { fail: 'lost', times: 2 });
  await apply();
  await page.getByText('查看订单').tap();
  await openApplication();
  await page.getByText('撤销申请').tap();
  await orders(page).nth(1).tap();
  await apply();
  // The answer is lost again, and the store rejects the application.
  await page.getByText('查看订单').tap();
  await mall.act('aftersale/decide', { agree: false });
  await openApplication();
  await page.getByText('再次申请').tap();
  await fillInForm(page);
  await submit.tap();
  await expect(toast(page)).toHaveText('提交成功，等待审核');
  expect(await mall.calls('order/aftersale/create')).toHaveLength(3);
});
