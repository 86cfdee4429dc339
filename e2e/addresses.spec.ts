import { expect, type Page, test } from '@playwright/test';
import { drag, tapTwice } from './gestures';
import { openModule, openPage } from './host';
import { nothingCovers, toast, toastShown } from './overlay';

const cards = (page: Page) => page.locator('[data-address]');
const region = (page: Page) => page.getByPlaceholder('选择省、市、区');
const save = (page: Page) => page.getByRole('button', { name: '确定' });

async function chooseRegion(page: Page, ...names: string[]) {
  await page.getByText('所在地区').tap();
  for (const name of names) {
    await page.getByText(name, { exact: true }).waitFor();
    await page.waitForTimeout(500); // an earlier tap would be ignored as part of a double tap
    await page.getByText(name, { exact: true }).tap();
  }
  await expect(page.getByText('选择地区')).toBeHidden();
}

test('addresses can be added, edited and deleted', async ({ page }) => {
  const { mall } = await openPage(page, '收货地址');
  const first = cards(page).filter({ hasText: '林小满' }).getByText('删除');
  await first.tap({ trial: true });
  const { x, y } = (await first.boundingBox())!;
  await page.touchscreen.tap(x + 5, y + 5);
  // The next address is now under the finger, and a second tap must not delete it.
  await page.waitForTimeout(700);
  await page.touchscreen.tap(x + 5, y + 5);
  await page.waitForTimeout(700);
  await expect(cards(page)).toHaveCount(1);
  await cards(page).getByText('删除').tap();
  await page.getByText('请添加收货地址').tap();

  await page.getByLabel('收货人').fill('王小明');
  await page.getByLabel('手机号').fill('13711112222');
  await page.getByLabel('详细地址').fill('文一西路969号');
  await save(page).tap({ force: true });
  expect(await mall.calls('user/address/add')).toEqual([]);
  await chooseRegion(page, '浙江省', '杭州市', '余杭区', '良渚街道');
  await save(page).tap();
  await expect(toast(page)).toHaveText('添加成功');
  await expect(cards(page)).toContainText('王小明13711112222文一西路969号');
  const parents = (await mall.calls('region/list')).map(({ body }) => body.id);
  expect(parents).toEqual(['0', '330000', '330100', '330106', '330106003']);
  expect((await mall.calls('user/address/add')).map(({ text }) => text)).toEqual([
    '{"consignee":"王小明","mobile":"13711112222","address":"文一西路969号","province":330000,' +
      '"city":330100,"district":330106,"town":330106003,"id":""}',
  ]);

  // Choosing another region replaces all of its levels, including the street.
  await cards(page).getByText('编辑').tap();
  await expect(page.getByLabel('收货人')).toHaveValue('王小明');
  await expect(region(page)).toHaveValue('浙江省杭州市余杭区良渚街道');
  await chooseRegion(page, '广东省', '深圳市', '福田区');
  await save(page).tap();
  await expect(toast(page)).toHaveText('修改成功');
  const [update] = await mall.calls('user/address/update');
  expect(update!.body).toMatchObject({ district: 440202, id: expect.stringMatching(/^\d+$/) });
  expect(update!.body).not.toHaveProperty('town');

  await page.getByLabel('新增收货地址').tap();
  await page.getByLabel('收货人').fill('李梅');
  await page.getByLabel('手机号').fill('13622223333');
  await chooseRegion(page, '云南省', '昆明市', '盘龙区');
  await page.getByLabel('详细地址').fill('北京路12号');
  await save(page).tap();
  const other = cards(page).filter({ hasText: '李梅' });
  await other.getByRole('radio').tap();
  await expect(other.getByRole('radio')).toBeChecked();
  await expect(cards(page).filter({ hasText: '王小明' }).getByRole('radio')).not.toBeChecked();
  await other.getByRole('radio').tap();
  await other.getByText('李梅').tap();
  await expect(other).toBeVisible();
  expect(await mall.calls('user/address/choice')).toHaveLength(1);
});

test('the checkout uses the address that is tapped or made the default', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await page.getByText('去结算').tap();
  await page.getByText('林小满').tap();
  await cards(page).getByText('林建国').tap();
  await expect(page.getByText('收货地址管理')).toBeHidden();
  await expect(page.getByText('林建国')).toBeVisible();
  expect(await mall.calls('user/address/choice')).toEqual([]);

  await page.getByText('林建国').tap();
  await cards(page).filter({ hasText: '林建国' }).getByRole('radio').tap();
  await expect(page.getByText('收货地址管理')).toBeHidden();
  expect(await mall.calls('user/address/choice')).toHaveLength(1);
});

test('an address form keeps its text when the mall can’t save it', async ({ page }) => {
  const { mall } = await openPage(page, '收货地址');
  const isDown = async (endpoint: string, tap: () => Promise<void>) => {
    await mall.plan(endpoint, { fail: 'status' });
    await tap();
    await toastShown(page, '未知错误');
  };
  await expect(cards(page)).toHaveCount(2);
  await nothingCovers(page);
  await page.getByLabel('返回').last().tap();
  await isDown('user/address/list', () => page.getByText('收货地址', { exact: true }).tap());
  await page.getByText('未获取到数据').tap();
  await cards(page).first().getByText('编辑').tap();
  const street = page.getByLabel('详细地址');
  await expect(street).toHaveValue('体育西路18号1203房');
  await street.fill('体育东路2号');

  await isDown('region/list', () => page.getByText('所在地区').tap());
  await page.getByText('未获取到数据').tap();
  await page.getByText('浙江省').waitFor();
  await isDown('region/list', () => page.getByText('浙江省').tap());
  for (const name of ['上海市', '上海市', '徐汇区']) await page.getByText(name, { exact: true }).tap();
  await expect(region(page)).toHaveValue('上海市上海市徐汇区');
  await isDown('user/address/update', () => save(page).tap());
  await expect(street).toHaveValue('体育东路2号');

  await mall.forget();
  await mall.plan('user/address/update', { delay: 300 });
  await tapTwice(save(page));
  await expect(cards(page).first()).toContainText('体育东路2号');
  const updates = await mall.calls('user/address/update');
  expect(updates.map(({ body }) => body.district)).toEqual([310102]);

  // The mall has saved the address, but its answer is lost.
  await cards(page).first().getByText('编辑').tap();
  await street.fill('体育东路3号');
  await mall.plan('user/address/update', { fail: 'lost' });
  await save(page).tap();
  await expect(toast(page)).toHaveText('未知错误');
  await page.goBack();
  await expect(cards(page).first()).toContainText('体育东路3号');

  // A mistake can be corrected while the address is still being saved.
  await cards(page).first().getByText('编辑').tap();
  await expect(street).toHaveValue('体育东路3号');
  await mall.plan('user/address/update', { delay: 1000 });
  await save(page).tap();
  await page.locator('[data-overlay=loading]').tap();
  await street.fill('体育东路4号');
  await toastShown(page, '修改成功');
  await save(page).tap();
  await expect(cards(page).first()).toContainText('体育东路4号');

  // This time nothing is changed here, but the last address has been deleted on another phone.
  await cards(page).first().getByText('编辑').tap();
  await expect(street).toHaveValue('体育东路4号');
  await mall.plan('user/address/list', { answer: { code: 0, data: [] } });
  await page.goBack();
  await expect(page.getByText('请添加收货地址')).toBeVisible();
});

test('a failed refresh shows an error and keeps the addresses', async ({ page }) => {
  const { mall } = await openPage(page, '收货地址');
  await expect(cards(page)).toHaveCount(2);
  await mall.plan('user/address/list', { fail: 'status' });
  await drag(page, cards(page).first(), 0, 250);
  await expect(page.getByText('刷新失败')).toBeVisible();
  await expect(cards(page)).toHaveCount(2);
});

test('a second quick tap in the list of regions is ignored', async ({ page }) => {
  const { mall } = await openPage(page, '收货地址');
  await page.getByLabel('新增收货地址').tap();
  await page.getByText('所在地区').tap();
  await mall.plan('region/list', { delay: 200 });
  await page.getByText('上海市').evaluate((row: HTMLElement) => {
    row.click();
    (row.nextElementSibling as HTMLElement).click();
  });
  await expect(page.getByText('江苏省')).toBeHidden();
  await page.getByText('上海市').tap();
  await page.getByText('徐汇区').tap();
  await expect(region(page)).toHaveValue('上海市上海市徐汇区');
});
