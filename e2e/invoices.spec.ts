import { expect, type Page, test } from '@playwright/test';
import { drag, tapTwice } from './gestures';
import { openPage } from './host';
import { toast, toastShown } from './overlay';

const orders = (page: Page) => page.locator('[data-order]');
const header = (page: Page, company: string) => page.locator('[data-invoice]', { hasText: company });

async function chooseOrder(page: Page) {
  const host = await openPage(page, '增值发票');
  await page.getByText('选择发票模板').tap();
  await toastShown(page, '请先选择订单');
  await orders(page).first().tap();
  await page.getByText('选择发票模板').tap();
  return host;
}

async function remove(page: Page, company: string) {
  await expect(toast(page)).toBeHidden();
  await drag(page, header(page, company), -150, 0);
  await header(page, company).getByText('删除').tap();
}

const typed = {
  单位名称: '杭州小明茶叶有限公司',
  识别码: '91330110MA2B1234XY',
  注册地址: '杭州市余杭区文一西路969号',
  注册电话: '0571-88881234',
  开户银行: '江南银行余杭支行',
  银行账号: '6222000011119999888',
  姓名: '王小明',
  手机号: '13711112222',
  详细地址: '文一西路969号3号楼',
};

test('a new invoice header can be used for an order once it is approved', async ({ page }) => {
  const { mall } = await chooseOrder(page);
  await page.getByText('新增发票抬头').tap();
  const submit = page.getByRole('button', { name: '提交' });
  const fillIn = async () => {
    for (const [label, text] of Object.entries(typed)) await page.getByLabel(label).fill(text);
    await expect(submit).toBeDisabled();
    await page.getByText('所在地区').tap();
    for (const name of ['浙江省', '杭州市', '西湖区']) await page.getByText(name, { exact: true }).tap();
  };
  await fillIn();
  await mall.plan('user/invoice/add', { fail: 'dropped' });
  await submit.tap();
  await page.getByText('查看发票抬头').tap();
  await page.getByText('新增发票抬头').tap();
  await fillIn();
  await mall.plan('user/invoice/add', { fail: 'refused' });
  await submit.tap();
  await expect(toast(page)).toBeVisible();
  await expect(toast(page)).toBeHidden();
  await submit.tap();
  await expect(toast(page)).toHaveText('新增成功');
  const [, , added] = await mall.calls('user/invoice/add');
  expect(added!.body).toEqual({
    company_name: '杭州小明茶叶有限公司',
    tax_id: '91330110MA2B1234XY',
    company_address: '杭州市余杭区文一西路969号',
    company_telephone: '0571-88881234',
    consignee_name: '王小明',
    consignee_mobile_phone: '13711112222',
    country: 1,
    province: 330000,
    city: 330100,
    district: 330103,
    town: 0,
    consignee_address: '文一西路969号3号楼',
    bank_of_deposit: '江南银行余杭支行',
    bank_account: '6222000011119999888',
  });

  const mine = header(page, '小明茶叶');
  await expect(mine).toContainText('审核中');
  await expect(mine.getByLabel('编辑')).toBeHidden();
  await mall.act('invoice/approve', { company_name: typed.单位名称 });
  await remove(page, '小满花店');
  await expect(mine.getByLabel('未选')).toBeVisible();
  await page.getByText('确定').tap();
  await toastShown(page, '请选择发票抬头');

  await mine.tap();
  await remove(page, '满月文化');
  await expect(header(page, '满月文化')).toBeHidden();
  await expect(mine.getByLabel('已选')).toBeVisible();

  // After a refusal the order is still selected.
  await mall.plan('order/invoice/add', { fail: 'refused' });
  await page.getByText('确定').tap();
  await toastShown(page, '操作失败，请稍后重试');
  await page.goBack();
  await expect(orders(page).first().getByLabel('已选')).toBeVisible();
  await page.getByText('选择发票模板').tap();
  await mine.tap();
  await mall.forget();

  const before = await orders(page).count();
  await mall.plan('order/invoice/add', { delay: 2500 });
  await tapTwice(page.getByText('确定'));
  // If the shopper goes back before the answer comes, they still see the toast and can't apply again.
  await page.goBack();
  await page.getByText('选择发票模板').tap();
  await expect(mine).toBeVisible();
  await expect(toast(page)).toHaveText('申请成功，发票将随后寄出');
  await expect(mine).toBeHidden();
  await expect(orders(page)).toHaveCount(before - 1);
  await expect(page.getByLabel('已选')).toHaveCount(0);
  const applications = await mall.calls('order/invoice/add');
  expect(applications.map(({ body }) => body)).toEqual([
    { order_id: expect.stringMatching(/^\d+$/), invoice_id: expect.stringMatching(/^\d+$/) },
  ]);
});

test('every failed request for an invoice shows an error', async ({ page }) => {
  const { mall } = await chooseOrder(page);
  const mine = header(page, '满月文化');
  await mine.tap();
  await mall.plan('order/invoice/add', { fail: 'status' });
  await page.getByText('确定').tap();
  await page.getByText('查看可开票订单').tap();
  await orders(page).first().tap();
  await page.getByText('选择发票模板').tap();
  await mine.tap();
  await mall.plan('user/invoice/delete', { fail: 'status' });
  await remove(page, '满月文化');
  await toastShown(page, '网络异常，请以刷新后的页面为准');
  await expect(mine.getByLabel('已选')).toBeVisible();

  await page.getByLabel('返回').last().tap();
  await mall.plan('invoice/list', { fail: 'status' });
  await page.getByText('选择发票模板').tap();
  await toastShown(page, '未知错误');
  await page.getByText('未获取到数据').tap();

  // If the shopper has gone on to another page, a toast there says that the answer was lost.
  await mine.tap();
  await mall.plan('order/invoice/add', { delay: 1500, fail: 'lost' });
  await page.getByText('确定').tap();
  await page.getByText('仍要提交').tap();
  await page.locator('[data-overlay=loading]').tap();
  await page.getByText('新增发票抬头').tap();
  await toastShown(page, '没有收到提交结果，请查看可开票订单');
});

test('a rejected invoice header can be corrected and submitted again', async ({ page }) => {
  const { mall } = await chooseOrder(page);
  const rejected = header(page, '小满花店');
  await expect(rejected).toContainText('审核失败，修改后可再次提交');
  await rejected.getByLabel('编辑').tap();
  await expect(page.getByLabel('单位名称')).toHaveValue('广州市天河区小满花店');
  await expect(page.getByPlaceholder('请选择所在地区')).toHaveValue('广东省深圳市南山区');
  await page.getByLabel('识别码').fill('92440101MA5D0000XY');
  await page.getByRole('button', { name: '提交' }).tap();
  await expect(toast(page)).toHaveText('修改成功');
  await expect(rejected).toContainText('审核中');
  const [update] = await mall.calls('user/invoice/update');
  expect(update!.body).toMatchObject({
    id: '302',
    tax_id: '92440101MA5D0000XY',
    province: 440000,
    city: 440200,
    district: 440203,
    town: 440203001,
  });
});
