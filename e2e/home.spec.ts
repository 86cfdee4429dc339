import { expect, type Page, type Route, test } from '@playwright/test';
import { drag } from './gestures';
import { openModule, TestHost } from './host';
import { nothingCovers } from './overlay';

const messages = (page: Page) => page.locator('[data-notice]');

test('the home feed opens pages of the module and of the app', async ({ page }) => {
  const host = new TestHost(page);
  await host.open({ route: '', token: 'demo' }, 'dev/showcase.html#homeFeed');
  const shortcut = (name: string) => page.getByRole('button', { name, exact: true });

  await expect(shortcut('运动户外')).not.toBeInViewport();
  await drag(page, shortcut('会员中心'), -250, 0);
  await expect(shortcut('运动户外')).toBeInViewport();
  await drag(page, shortcut('运动户外'), 250, 0);
  await shortcut('以物易物').tap();
  await expect(page.getByText('敬请期待')).toBeVisible();
  await nothingCovers(page);

  await page.getByLabel('活动1').tap();
  const bar = page.getByText('首页', { exact: true }).locator('../..');
  await expect(async () => {
    await drag(page, { x: 300, y: 140 }, -250, 0);
    // The bar takes on the colour of the new banner.
    await expect(bar).not.toHaveCSS('background-color', 'rgb(255, 22, 22)', { timeout: 500 });
  }).toPass();
  await page.getByText('智能数码').tap();
  await page.getByText('重磅纯棉T恤').first().tap();
  await page.getByText('更多').tap();
  const asked = host.calls.map(({ method, argument }) => [method, argument]);
  expect(asked).toEqual([
    ['NativeOpenType', { url: 'zelvoopen://app?open_type=promotion' }],
    ['GoodsListKeywordsPage', { keywords: '智能' }],
    ['GoodsDetailPage', { goods_id: 125, activity_type: 'GENERAL_GOODS', object_id: 0 }],
    ['NativeOpenType', { url: 'zelvoopen://app?open_type=mobile_news' }],
  ]);

  await host.mall.plan('user', { fail: 'refused' });
  await shortcut('衡值树').tap();
  await expect(page.getByText('请求失败')).toBeVisible();
  await nothingCovers(page);
  await shortcut('衡值树').tap();
  await expect(page.locator('iframe')).toHaveAttribute('src', /tree_index\.php\?act=index&user_id=8801$/);
});

test('the app gets the screen back after the last advertisement', async ({ page }) => {
  const gift = { adImage: 'HOME_AD_NEW_GIFT_IMG', adUrl: 'HOME_AD_NEW_GIFT_OPEN_TYPE' };
  const adImage = 'https://mall.example/late.svg';
  const adsense = [{ adImage, adUrl: 'zelvoopen://app?open_type=promotion' }, gift, gift, gift];
  const picture = new Promise<Route>((asked) => void page.route(adImage, asked));
  const host = await openModule(page, { route: 'home_ad_pop', params: { adsense } });
  const advertisement = page.getByLabel('查看活动');
  const amount = page.getByText('20', { exact: true });
  await expect(page.locator('html[data-see-through]')).toHaveCount(1);
  // The picture appears just before a tap on the cross: the tap must not open the advertisement.
  const { x, y } = (await page.getByLabel('关闭').boundingBox())!;
  const body = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path d="M0 0h9v9H0"/></svg>';
  await (await picture).fulfill({ contentType: 'image/svg+xml', body });
  await expect(advertisement.locator('img')).toBeVisible();
  await page.touchscreen.tap(x + 20, y + 20);
  await page.getByLabel('关闭').tap();

  // If the advertisement is closed before the code of its page arrives, that page doesn't open.
  const late = new Promise<Route>((asked) => void page.route(/ZelvoNewGiftPage/, asked));
  await advertisement.tap();
  const file = await late;
  await page.getByLabel('关闭').tap();
  await file.continue();
  await page.unroute(/ZelvoNewGiftPage/);
  await page.waitForTimeout(600);
  await expect(amount).toHaveCount(0);

  await advertisement.tap();
  await expect(amount).toBeVisible();
  await page.goBack();
  await expect(amount).toHaveCount(0);
  await page.waitForTimeout(600);
  expect(host.called('Close')).toEqual([]);

  await host.mall.plan('user/task/registerReward', { fail: 'status' });
  await advertisement.tap();
  await expect(page.getByText('请求失败')).toBeVisible();
  await expect(page.getByText('每个手机号仅限参与一次')).toBeVisible();
  expect(host.called('Close')).toEqual([]);
  await page.getByLabel('返回').tap();
  await expect.poll(() => host.called('Close')).toHaveLength(1);
  expect(host.called('NativeOpenType')).toEqual([]);
});

test('the app can make the list of messages reload', async ({ page }) => {
  const host = new TestHost(page);
  const { mall } = host;
  await mall.act('account', { money: 0, group: 0 });
  host.answers.set('QrScanPage', 'store-5001');
  await host.open({ route: 'main', token: 'demo' });
  await page.getByRole('button', { name: '扫一扫' }).tap();
  await page.getByPlaceholder('请输入合计消费金额').fill('50');
  await page.getByText('立即支付').tap();
  await expect.poll(() => host.called('wxpay')).toHaveLength(1);
  await page.goBack();

  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByLabel('消息').tap();
  await expect(messages(page)).toHaveCount(4);
  await expect(messages(page).first()).toContainText('您的订单已发货');
  await mall.plan('message/index', { answer: { code: 0, data: [{ mid: '1', type: 0 }] } });
  await host.tell('FlutterDataRefresh');
  await expect(page.getByText('未知错误')).toBeVisible();
  await expect(messages(page)).toHaveCount(4);
  await mall.plan('message/index', { answer: { code: 0, data: [{ mid: 1, type: 2 }] } });
  await host.tell('FlutterDataRefresh');
  await expect(page.getByText('暂无消息记录')).toBeVisible();

  await mall.act('payment/received');
  await host.tell('FlutterPayState', { paystatus: 'yes' });
  await expect(page.getByText('支付成功')).toBeVisible();
});
