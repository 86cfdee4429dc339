import { expect, type Page, test } from '@playwright/test';
import { tapTwice } from './gestures';
import { openModule } from './host';
import { nothingCovers, toast, toastShown } from './overlay';
import { askForCode, button, fill, openOwnPage, user } from './ownPage';

async function chooseAvatar(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('我的相册').tap();
  await (await chooser).setFiles('public/assets/images/orlune/blue_location.png');
}

test('each change of the profile is saved', async ({ page }) => {
  const host = await openModule(page, { route: 'user_center', token: 'demo' });
  const saved = async () => {
    await toastShown(page, '保存成功');
  };
  await page.getByText('性别').tap();
  await page.getByRole('option', { name: '男' }).tap();
  await page.getByText('确定', { exact: true }).tap();
  await saved();
  await host.mall.plan('user/update/info', { fail: 'refused' });
  await page.getByText('婚姻状况').tap();
  await page.getByRole('option', { name: '已婚' }).tap();
  await page.getByText('确定', { exact: true }).tap();
  await toastShown(page, '操作失败，请稍后重试');
  await nothingCovers(page);
  await page.getByText('昵称').tap();
  await fill(page, { 请输入昵称: '阿满' });
  await page.getByText('确定', { exact: true }).tap();
  await saved();
  await page.getByText('邮箱').tap();
  await fill(page, { 请输入邮箱: 'a@example' });
  await page.getByText('确定', { exact: true }).tap();
  await toastShown(page, '邮箱格式有误');
  await page.getByText('取消').tap();

  await page.getByLabel('头像').tap();
  await chooseAvatar(page);
  await saved();
  await expect(page.getByText('我的相册')).toBeHidden();
  await expect(page.getByText('阿满')).toBeVisible();
  const records = (await host.mall.calls('user/update/info')).map(({ body }) => body);
  expect(records.at(-1)).toMatchObject({
    ...{ type: 'up', sex: 1, nick_name: '阿满', user_picture: expect.stringContaining('/upload/') },
    // This choice was refused at first. It has stayed on the page, and is sent with the next change.
    marriage: 1,
    // The mall expects its whole record back, including values that the page doesn't show.
    ...{ email: 'xiaoman@example.com', salt: '4711' },
  });

  await page.getByText('退出登录').tap();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  expect(host.credentials.get('Token')).toBe('');
  await expect(page.getByText('阿满')).toBeHidden();
});

test('the number of unpaid orders immediately includes a new one', async ({ page }) => {
  const host = await openOwnPage(page);
  await host.mall.act('account', { money: 0 });
  const unpaid = page.getByRole('button', { name: '待付款' }).first();
  await expect(unpaid).toHaveText('5待付款');
  await page.getByLabel('购物车').tap();
  await page.getByText('去结算(3)').tap();
  await page.getByText('提交订单').tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  await host.tell('FlutterPayState', { paystatus: 'no' });
  await toastShown(page, '取消支付');
  for (const title of ['订单确认', '购物车']) {
    await page.goBack();
    await expect(page.getByRole('heading', { name: title })).toHaveCount(0);
  }
  await expect(unpaid).toHaveText('6待付款');
});

test('reopening the profile doesn’t undo a change that is still being saved', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  await user(page).tap();
  await page.getByText('昵称').tap();
  await fill(page, { 请输入昵称: '阿满' });
  await mall.plan('user/update/info', { delay: 1500 });
  await page.getByText('确定', { exact: true }).tap();
  await expect.poll(() => mall.calls('user/update/info')).toHaveLength(2);
  await page.goBack();
  await user(page).tap();
  await page.getByText('婚姻状况').tap();
  await page.getByRole('option', { name: '已婚' }).tap();
  await page.getByText('确定', { exact: true }).tap();
  await toastShown(page, '保存成功');
  expect((await mall.calls('user/update/info')).at(-1)!.body).toMatchObject({
    nick_name: '阿满',
    marriage: 1,
  });
});

test('only the last of several profile pictures is saved', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  await mall.plan('user/update/info', { fail: 'dropped' });
  await user(page).tap();
  await page.getByText('未获取到数据').tap({ trial: true });
  // The shopper can sign out even if the profile couldn't be loaded.
  await expect(page.getByText('退出登录')).toBeInViewport({ ratio: 1 });
  await page.getByText('未获取到数据').tap();
  await page.getByLabel('头像').tap();
  await mall.plan('upload', { delay: 4000 });
  await chooseAvatar(page);
  await expect.poll(() => mall.calls('upload')).toHaveLength(1);
  await page.locator('[data-overlay=loading]').tap();
  await chooseAvatar(page);
  await expect(toast(page)).toHaveText('保存成功');
  await nothingCovers(page);

  await mall.plan('upload', { delay: 4000 });
  await page.getByLabel('头像').tap();
  await chooseAvatar(page);
  await expect.poll(() => mall.calls('upload')).toHaveLength(3);
  await page.goBack();
  await page.goBack();
  await toastShown(page, '头像未上传完，没有保存');
  const saved = (await mall.calls('user/update/info')).filter(({ body }) => body.type === 'up');
  expect(saved).toHaveLength(1);
});

test('a bank card can be added only after its bank has been chosen', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  await mall.plan('user/getcard', { answer: { code: 0, data: [] } });
  await page.getByText('银行卡').tap();
  await expect(page.getByText('暂未绑定银行卡')).toBeVisible();
  await page.getByText('新增银行卡').tap();
  const fillIn = async () => {
    await fill(page, { 请输入持卡人姓名: '林小满', 请输入银行卡号: '6222000099998888' });
    await fill(page, { 请输入银行预留手机号: '13800138000', 请输入验证码: '123456' });
    await askForCode(page);
    await button(page, '绑定').tap();
    await toastShown(page, '请选择所属银行');
    await page.getByText('所属银行').tap();
    await page.getByRole('option', { name: '海岸银行' }).tap();
    await page.getByText('确定', { exact: true }).tap();
  };
  await fillIn();
  await button(page, '绑定').tap();
  await toastShown(page, '添加成功');
  await button(page, '绑定').tap({ force: true });

  const add = async (number: string) => {
    await fill(page, { 请输入银行卡号: number, 请输入验证码: '' });
    await fill(page, { 请输入验证码: '123456' });
    await button(page, '绑定').tap();
  };
  await mall.plan('user/addCard', { fail: 'lost' });
  await add('6222000099997777');
  await button(page, '查看银行卡').tap();
  await expect(page.getByText('6222000099997777')).toBeVisible();
  await page.getByText('新增银行卡').tap();
  await fillIn();
  // If the shopper goes back before the answer comes, the toast appears together with the new card in the list.
  await mall.plan('user/addCard', { delay: 1000 });
  await add('6222000099996666');
  await expect.poll(() => mall.calls('user/addCard')).toHaveLength(3);
  await page.goBack();
  await mall.plan('user/getcard', { delay: 1000 });
  await expect(toast(page)).toHaveText('添加成功');
  await expect(page.getByText('6222000099996666')).toBeVisible({ timeout: 100 });
  expect((await mall.calls('user/addCard')).map(({ body }) => body.bank_id)).toEqual(['4', '4', '4']);
});

test('a double tap unfollows only one store', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  const store = (store_id: number, seller_type: number) => ({
    ...{ store_id, seller_type, store_name: `店铺${store_id}`, collectnum: 3 },
  });
  const [first, ...others] = [store(12, 1), store(13, 1), store(5001, 0)];
  await mall.plan('user/collectstore', { answer: [first, ...others] });
  await mall.plan('user/collectstore', { answer: others });
  await page.getByText('店铺关注').tap();
  const rows = page.locator('[data-store]');
  await expect(rows).toHaveCount(3);
  await mall.plan('store/attention', { delay: 300 });
  await tapTwice(rows.first().getByText('取消关注'));
  await expect(rows).toHaveText([/店铺13/, /店铺5001/]);
  expect((await mall.calls('store/attention')).map(({ body }) => body)).toEqual([{ id: '12' }]);
  await rows.last().tap();
  await expect(page.getByText('老城早茶楼')).toBeVisible(); // this is a nearby store, not one of the mall
});

test('an article can’t run scripts', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  const content =
    '<p>买得放心</p><script>document.title = "script"</script><img src="x" onerror="document.title = \'picture\'">' +
    '<a href="javascript:document.title = \'link\'">更多</a>';
  await mall.plan('shop/system', { answer: { code: 0, data: [{ title: '关于我们的店', content }] } });
  await page.getByText('关于我们').tap();
  await expect(page.getByText('买得放心')).toBeVisible();
  await page.getByText('更多').tap();
  expect(await page.title()).not.toMatch(/script|picture|link/);
  await expect(page.getByText('关于我们的店')).toBeVisible();
});

test('feedback is sent with its topic and the shopper’s contact details', async ({ page }) => {
  const host = await openModule(page, { route: 'feed_back', token: 'demo' });
  await page.getByText('物流配送').tap();
  await button(page, '提交').tap();
  await toastShown(page, '反馈建议内容不能为空');
  await fill(page, { '请输入您的意见或建议（200字以内）': '慢'.repeat(250) });
  await fill(page, { 请输入您的手机号码或邮箱: 'a@example.com' });
  await button(page, '提交').tap();
  await page.getByText('确认').tap();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  expect((await host.mall.calls('feedback/create')).map(({ body }) => body)).toEqual([
    { token: 'demo', object_type: '2', content: '慢'.repeat(200), contact: 'a@example.com' },
  ]);
});

test('a second tap on a button whose request is still running shows the loading layer again', async ({
  page,
}) => {
  const { mall } = await openModule(page, { route: 'feed_back', token: 'demo' });
  const loading = page.locator('[data-overlay=loading]');
  await page.getByText('物流配送').tap();
  await fill(page, { '请输入您的意见或建议（200字以内）': '慢', 请输入您的手机号码或邮箱: 'a@example.com' });
  await mall.plan('feedback/create', { delay: 4000 });
  await button(page, '提交').tap();
  await loading.tap();
  await nothingCovers(page);
  await button(page, '提交').tap();
  await expect(loading).toBeVisible();
  // Text that is typed before the answer comes is kept.
  await loading.tap();
  const words = page.getByPlaceholder('请输入您的意见或建议');
  await words.fill('还有');
  await page.getByText('确认').tap();
  await page.waitForTimeout(500);
  await expect(words).toHaveValue('还有');
  expect(await mall.calls('feedback/create')).toHaveLength(1);
});
