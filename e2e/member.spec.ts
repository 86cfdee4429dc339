import { expect, type Page, test } from '@playwright/test';
import { tapTwice } from './gestures';
import { openModule, openPage, TestHost } from './host';
import { nothingCovers, toast, told } from './overlay';

const user = (page: Page) => page.getByLabel('个人资料');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Fills in fields by their hints. */
async function fill(page: Page, texts: Record<string, string>) {
  for (const [hint, text] of Object.entries(texts)) {
    await page.getByPlaceholder(hint, { exact: true }).locator('visible=true').fill(text);
  }
}

async function askForCode(page: Page) {
  await button(page, '获取验证码').tap();
  await expect(page.getByText(/^重新获取5\d$/).locator('visible=true')).toBeVisible();
}

async function turnToOwnPage(page: Page) {
  await page.getByRole('tab', { name: '首页' }).tap();
  await page.getByRole('tab', { name: '我的' }).tap();
}

async function openOwnPage(page: Page, token = 'demo') {
  const host = await openModule(page, { route: 'main', token });
  await turnToOwnPage(page);
  await expect(user(page)).toContainText(token ? '小满' : '点击登陆');
  return host;
}

async function signIn(page: Page, account: string, password: string) {
  await fill(page, { 请输入账号: account, 请输入密码: password });
  await button(page, '登录').tap();
  await expect(page.getByPlaceholder('请输入账号')).toHaveCount(0);
}

test('a code signs in, for the calls that follow and for the next start', async ({ page }) => {
  const host = await openOwnPage(page, '');
  await user(page).tap();
  // Who gets no answer tries again at once.
  await fill(page, { 请输入手机号: '13800138000', 请输入验证码: '000000' });
  await host.mall.plan('send/sms', { fail: 'silent' });
  await button(page, '获取验证码').tap();
  await page.locator('[data-overlay=loading]').tap();
  await askForCode(page);
  await host.mall.plan('user/newlogin', { fail: 'silent' });
  await button(page, '登录').tap();
  await page.locator('[data-overlay=loading]').tap();
  await button(page, '登录').tap();
  await expect(toast(page)).toHaveText('验证码错误');
  expect(host.credentials.get('Token')).toBeFalsy();
  await nothingCovers(page);

  await fill(page, { 请输入验证码: '123456' });
  await host.mall.forget();
  await tapTwice(button(page, '登录'));
  await expect(user(page)).toContainText('小满');
  const calls = await host.mall.calls();
  expect(calls.filter(({ endpoint }) => endpoint === 'user/newlogin').map(({ body }) => body)).toEqual([
    { user_name: '13800138000', type: '1', code: '123456' },
  ]);
  const token = host.credentials.get('Token');
  expect(token).toMatch(/^login-/);
  expect(calls.at(-1)!.headers['x-mavrin-authorization']).toBe(token);

  await host.open({ route: 'main' });
  await turnToOwnPage(page);
  await expect(user(page)).toContainText('小满');
});

test('an app without a store names the login, and nobody who signed in here before comes back', async ({
  page,
}) => {
  const host = new TestHost(page);
  host.storeTime = undefined;
  await host.open({ route: 'main' });
  await turnToOwnPage(page);
  await user(page).tap();
  await page.getByText('密码登录').first().tap();
  await signIn(page, 'linxiaoman', 'abc12345');
  await expect(user(page)).toContainText('小满');

  // The module's own store keeps it as long as the app names nobody.
  for (const [token, login] of [
    ['', /^login-/],
    ['neighbour', /^neighbour$/],
  ] as const) {
    await host.mall.forget();
    await host.open({ route: 'main', token });
    await turnToOwnPage(page);
    await expect(user(page)).toContainText('小满');
    expect((await host.mall.calls()).at(-1)!.headers['x-mavrin-authorization']).toMatch(login);
  }
  await host.open({ route: 'main' });
  await turnToOwnPage(page);
  await expect(user(page)).toContainText('点击登陆');
});

test('who signs in before the protected store has answered goes on undisturbed', async ({ page }) => {
  const host = new TestHost(page);
  host.storeTime = 4000;
  await host.open({ route: 'main' });
  await turnToOwnPage(page);
  await user(page).tap();
  await page.getByText('密码登录').first().tap();
  await signIn(page, 'linxiaoman', 'abc12345');
  await page.getByText('收货地址').tap();
  await expect(page.getByText('林建国')).toBeVisible();
  // It has answered before it keeps the new login.
  await expect.poll(() => host.credentials.get('Token')).toMatch(/^login-/);
  await expect(page.getByText('林建国')).toBeVisible();
});

test('only a refusal of the present login signs out', async ({ page }) => {
  const { mall, credentials } = await openOwnPage(page);
  await page.waitForTimeout(500); // the kept login has been read by now
  await mall.forget();
  await mall.plan('user', { fail: 'dropped' });
  await turnToOwnPage(page);
  await expect.poll(() => mall.calls('user')).toHaveLength(1);
  await nothingCovers(page);
  await expect(user(page)).toContainText('小满');
  expect(credentials.get('Token')).toBe('demo');

  const refusal = { code: 100, data: { msg: '请先登录' } };
  await mall.plan('user', { delay: 3000, answer: refusal });
  await turnToOwnPage(page);
  const refused = page.waitForTimeout(3500);
  await page.getByText('重新登录').tap();
  await expect(user(page)).toContainText('未登录');
  await page.getByText('密码登录').first().tap();
  await signIn(page, 'linxiaoman', 'abc12345');
  await refused;
  await expect(user(page)).toContainText('小满');
  expect(credentials.get('Token')).toMatch(/^login-/);

  await mall.plan('user', { delay: 5000, answer: refusal });
  await turnToOwnPage(page);
  await user(page).tap();
  await expect(user(page)).toContainText('未登录');
  // Nor does a profile of nobody's stay open.
  await expect(page.getByText('退出登录')).toHaveCount(0);
  await expect(page.getByText('商城订单').locator('../..')).not.toContainText('5');
  expect(credentials.get('Token')).toBe('');
});

test('an account is opened, its password forgotten and set anew', async ({ page }) => {
  const { mall } = await openOwnPage(page, '');
  await user(page).tap();
  await page.getByText('密码登录').first().tap();
  await page.getByText('立即注册').tap();
  await fill(page, { 请输入绑定手机号: '13711112222', 请输入验证码: '123456' });
  const name = 'xiaoming-who-has-a-very-long-name';
  await fill(page, { 请设置账号: name, 请设置密码: 'first-one', 请再次输入密码: 'first' });
  await askForCode(page);
  await button(page, '注册').tap();
  await told(page, '两次输入的密码不同，请确认');
  await fill(page, { 请再次输入密码: 'first-one' });
  await mall.plan('user/signup', { delay: 1000 });
  await button(page, '注册').tap();

  // That signs in as well.
  await expect(page.getByText('忘记密码')).toBeVisible();
  expect((await mall.calls('user/signup')).map(({ body }) => body)).toEqual([{ mobile: '13711112222' }]);
  await page.goBack();
  await expect(user(page)).toContainText(name);
  for (const icon of ['购物车', '消息'])
    expect((await button(page, icon).locator('img').boundingBox())!.width).toBe(27);

  await page.getByText('重新登录').tap();
  await page.getByText('密码登录').first().tap();
  await page.waitForTimeout(500);
  await page.getByText('忘记密码').tap();
  await fill(page, { 请输入绑定手机号: '13711112222', 请输入验证码: '123456' });
  await fill(page, { 请设置新密码: 'second-one', 请再次输入新密码: 'second-one' });
  await button(page, '去登陆').tap();
  await told(page, '密码重置成功');
  // The last login counts, also when the one before is slower.
  await mall.plan('user/newlogin', { delay: 2000 });
  await fill(page, { 请输入账号: 'linxiaoman', 请输入密码: 'abc12345' });
  await button(page, '登录').tap();
  await expect.poll(() => mall.calls('user/newlogin')).toHaveLength(1);
  const late = page.waitForTimeout(2500);
  await page.goBack();
  await user(page).tap();
  await page.getByText('密码登录').first().tap();
  await signIn(page, name, 'second-one');
  await late;
  await expect(user(page)).toContainText(name);
});

test('who gets no answer to a registration signs in with it', async ({ page }) => {
  const { mall } = await openOwnPage(page, '');
  await user(page).tap();
  await page.getByText('密码登录').first().tap();
  await page.getByText('立即注册').tap();
  await fill(page, { 请输入绑定手机号: '13711112222', 请输入验证码: '123456' });
  await fill(page, { 请设置账号: 'xiaoming', 请设置密码: 'first-one', 请再次输入密码: 'first-one' });
  await askForCode(page);
  await mall.plan('user/register', { fail: 'lost' });
  await button(page, '注册').tap();
  await told(page, '网络异常，注册可能已成功，请先尝试登录');
  await button(page, '登录').tap();
  await expect(user(page)).toContainText('xiaoming');
});

test('a pay password needs a phone number first, and the same password twice', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  await mall.act('phone/forget');
  await page.getByText('安全设置').tap();
  await page.getByText('支付密码').tap();
  await page.getByText('去设置').tap();
  await fill(page, { 请输入手机号: '13711112222', 请输入验证码: '123456' });
  await askForCode(page);
  await page.getByText('确定', { exact: true }).tap();

  await expect(page.getByText('137****222')).toBeVisible();
  await nothingCovers(page);
  const submit = button(page, '确定修改');
  await fill(page, { 请输入验证码: '123456' });
  await submit.tap();
  await told(page, '请输入密码');
  await fill(page, { 请输入密码: '246810', 请再次输入新密码: '246811' });
  await submit.tap();
  await told(page, '两次输入的密码不一致，请确认');
  expect(await mall.calls('user/password')).toEqual([]);
  await fill(page, { 请再次输入新密码: '246810' });
  await submit.tap();
  await expect(submit).toBeHidden();
  expect((await mall.calls('user/password')).map(({ body }) => body)).toEqual([
    { password: '246810', phone: '13711112222', code: '123456', type: '1' },
  ]);
});

test('a pay password can also be set where the shopper learns that there is no phone number', async ({
  page,
}) => {
  const host = await openPage(page, '安全设置');
  await host.mall.act('phone/forget');
  await page.goBack();
  await page.getByText('支付密码', { exact: true }).tap();
  await page.getByText('绑定手机号').tap();
  await fill(page, { 请输入手机号: '13711112222' });
  await page.getByPlaceholder('请输入验证码').last().fill('123456');
  await page.getByRole('dialog').getByText('获取验证码').tap();
  await expect(page.getByText(/^重新获取5\d$/)).toBeVisible();
  await page.getByText('确定', { exact: true }).tap();
  await expect(page.getByText('137****222')).toBeVisible();
});

test('a new phone number whose answer got lost is the one that codes go to', async ({ page }) => {
  const { mall } = await openOwnPage(page);
  await page.getByText('手机号管理').tap();
  await page.getByText('修改绑定手机号').tap();
  await fill(page, { 请输入手机号: '13711112222', 请输入验证码: '123456' });
  await askForCode(page);
  await mall.plan('user/update/mobile', { fail: 'lost' });
  await page.getByText('确定', { exact: true }).tap();
  await button(page, '查看手机号').tap();
  await expect(page.getByText('137****2222')).toBeVisible();
  await page.goBack();
  await page.getByText('安全设置').tap();
  await page.getByText('支付密码').tap();
  await askForCode(page);
  expect((await mall.calls('send/sms')).at(-1)!.body.mobile_phone).toBe('13711112222');
});

async function chooseAvatar(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('我的相册').tap();
  await (await chooser).setFiles('public/assets/images/orlune/blue_location.png');
}

test('the profile saves each change; logging out gives the screen back to the app', async ({ page }) => {
  const host = await openModule(page, { route: 'user_center', token: 'demo' });
  const saved = async () => {
    await told(page, '保存成功');
  };
  await page.getByText('性别').tap();
  await page.getByRole('option', { name: '男' }).tap();
  await page.getByText('确定', { exact: true }).tap();
  await saved();
  await host.mall.plan('user/update/info', { fail: 'refused' });
  await page.getByText('婚姻状况').tap();
  await page.getByRole('option', { name: '已婚' }).tap();
  await page.getByText('确定', { exact: true }).tap();
  await told(page, '操作失败，请稍后重试');
  await nothingCovers(page);
  await page.getByText('昵称').tap();
  await fill(page, { 请输入昵称: '阿满' });
  await page.getByText('确定', { exact: true }).tap();
  await saved();
  await page.getByText('邮箱').tap();
  await fill(page, { 请输入邮箱: 'a@example' });
  await page.getByText('确定', { exact: true }).tap();
  await told(page, '邮箱格式有误');
  await page.getByText('取消').tap();

  await page.getByLabel('头像').tap();
  await chooseAvatar(page);
  await saved();
  await expect(page.getByText('我的相册')).toBeHidden();
  await expect(page.getByText('阿满')).toBeVisible();
  const records = (await host.mall.calls('user/update/info')).map(({ body }) => body);
  expect(records.at(-1)).toMatchObject({
    ...{ type: 'up', sex: 1, nick_name: '阿满', user_picture: expect.stringContaining('/upload/') },
    // Refused when it was chosen; it has stayed on the page, and is sent with the next change.
    marriage: 1,
    // The mall wants back what the page never shows.
    ...{ email: 'xiaoman@example.com', salt: '4711' },
  });

  await page.getByText('退出登录').tap();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  expect(host.credentials.get('Token')).toBe('');
  await expect(page.getByText('阿满')).toBeHidden();
});

test('a change on its way is there when the profile is opened again, and stays', async ({ page }) => {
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
  await told(page, '保存成功');
  expect((await mall.calls('user/update/info')).at(-1)!.body).toMatchObject({
    nick_name: '阿满',
    marriage: 1,
  });
});

test('a picture that another has replaced reaches nobody, and who leaves too early hears that his isn’t kept', async ({
  page,
}) => {
  const { mall } = await openOwnPage(page);
  await mall.plan('user/update/info', { fail: 'dropped' });
  await user(page).tap();
  await page.getByText('未获取到数据').tap({ trial: true });
  // Who can't see the own profile can still log out.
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
  await told(page, '头像未上传完，没有保存');
  const saved = (await mall.calls('user/update/info')).filter(({ body }) => body.type === 'up');
  expect(saved).toHaveLength(1);
});

test('a first bank card is added, once a bank has been chosen', async ({ page }) => {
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
    await told(page, '请选择所属银行');
    await page.getByText('所属银行').tap();
    await page.getByRole('option', { name: '海岸银行' }).tap();
    await page.getByText('确定', { exact: true }).tap();
  };
  await fillIn();
  await button(page, '绑定').tap();
  await told(page, '添加成功');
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
  // Who goes back is told when the card stands in the list.
  await mall.plan('user/addCard', { delay: 1000 });
  await add('6222000099996666');
  await expect.poll(() => mall.calls('user/addCard')).toHaveLength(3);
  await page.goBack();
  await mall.plan('user/getcard', { delay: 1000 });
  await expect(toast(page)).toHaveText('添加成功');
  await expect(page.getByText('6222000099996666')).toBeVisible({ timeout: 100 });
  expect((await mall.calls('user/addCard')).map(({ body }) => body.bank_id)).toEqual(['4', '4', '4']);
});

test('followed stores come with or without an envelope, and are left one at a time', async ({ page }) => {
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
  await expect(page.getByText('老城早茶楼')).toBeVisible(); // a store nearby, none of the mall's
});

test('an article shows its text, and nothing in it runs or leads away', async ({ page }) => {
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

test('feedback says what it is about and how to answer', async ({ page }) => {
  const host = await openModule(page, { route: 'feed_back', token: 'demo' });
  await page.getByText('物流配送').tap();
  await button(page, '提交').tap();
  await told(page, '反馈建议内容不能为空');
  await fill(page, { '请输入您的意见或建议（200字以内）': '慢'.repeat(250) });
  await fill(page, { 请输入您的手机号码或邮箱: 'a@example.com' });
  await button(page, '提交').tap();
  await page.getByText('确认').tap();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
  expect((await host.mall.calls('feedback/create')).map(({ body }) => body)).toEqual([
    { token: 'demo', object_type: '2', content: '慢'.repeat(200), contact: 'a@example.com' },
  ]);
});

test('who taps the loading layer away and asks again sees that it is under way', async ({ page }) => {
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
  // What came to mind meanwhile stays.
  await loading.tap();
  const words = page.getByPlaceholder('请输入您的意见或建议');
  await words.fill('还有');
  await page.getByText('确认').tap();
  await page.waitForTimeout(500);
  await expect(words).toHaveValue('还有');
  expect(await mall.calls('feedback/create')).toHaveLength(1);
});
