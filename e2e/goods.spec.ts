import { expect, type Page, test } from '@playwright/test';
import { drag } from './gestures';
import { openModule } from './host';
import { nothingCovers, toastShown } from './overlay';
import { loginExpired } from './ownPage';

/** Opens the page of product 123 from the browsing history. */
async function openGoods(page: Page) {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await page.getByText('云南小粒咖啡豆').tap();
  await expect(page.getByText('立即购买')).toBeVisible();
  return host;
}

const quantity = (page: Page) => page.getByRole('textbox');
const cart = (page: Page) => page.locator('[data-tappable]', { hasText: /购物车$/ }).first();

test('two pieces are added to the cart with a single request', async ({ page }) => {
  const host = await openGoods(page);
  await expect(cart(page)).toHaveText('4购物车');
  await page.getByLabel('增加').tap();
  await expect(quantity(page)).toHaveValue('2');
  await host.mall.plan('cart/add', { delay: 300 });
  await page.getByText('加入购物车').dblclick();
  await expect(page.getByText('加入购物车成功')).toBeVisible();
  expect((await host.mall.calls('cart/add')).map((call) => call.body)).toEqual([
    { id: 123, num: 2, attr_id: [] },
  ]);
  await expect(cart(page)).toHaveText('6购物车');
  await expect(quantity(page)).toHaveValue('1');
});

test('a covered product page reloads after a change, when it is shown again', async ({ page }) => {
  const { mall } = await openGoods(page);
  await page.getByText('猜你喜欢').locator('..').locator('[data-tappable]').first().tap();
  await expect(page.getByText('加入购物车')).toHaveCount(2);
  const loaded = async () => (await mall.calls('goods/detail')).map(({ body }) => body.id);
  await expect.poll(loaded).toHaveLength(2);
  const [first, second] = await loaded();
  await page.getByText('加入购物车').last().tap();
  await expect(page.getByText('加入购物车成功')).toBeVisible();
  await expect.poll(loaded).toEqual([first, second, second]);
  await page.waitForTimeout(300);
  await page.goBack();
  await expect.poll(loaded).toEqual([first, second, second, first]);
  await expect(cart(page)).toHaveText('5购物车');

  await expect(page.getByText('15408')).toBeVisible();
  await page.getByText('进入店铺').tap();
  await page.getByText('关注', { exact: true }).tap();
  await expect(page.getByText('已关注')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('15409')).toBeVisible();
});

test('the gallery doesn’t stretch pictures that come from the cache', async ({ page }) => {
  await openGoods(page);
  const pictures = page.getByAltText(/^\d \/ 4$/);
  const proportions = () =>
    pictures.evaluateAll((all) => all.map(({ clientWidth, clientHeight }) => clientWidth / clientHeight));
  const tapPicture = async () => {
    await page.waitForTimeout(800); // an earlier tap would be ignored as part of a double tap
    await page.touchscreen.tap(200, 300);
  };
  // The second time, all pictures are in the cache.
  for (let time = 0; time < 2; time++) {
    await tapPicture();
    await expect.poll(proportions).toEqual([1, 1]);
    await tapPicture();
    await expect(pictures).toHaveCount(0);
  }
});

test('the usual price returns when a flash sale ends while its page is open', async ({ page }) => {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await host.mall.act('startSeckill', { id: 123, seconds: 8, price: 39, limit: '3' });
  await page.getByText('云南小粒咖啡豆').tap();
  await expect(page.getByText('距结束剩余')).toBeVisible();
  await expect(page.getByText('39.00')).toBeVisible();
  await expect(page.getByText('加入购物车')).toHaveCount(0);
  await quantity(page).fill('5');
  await expect(page.getByText('该商品限购3件')).toBeVisible();
  await expect(quantity(page)).toHaveValue('3');

  await expect(page.getByText('加入购物车')).toBeVisible();
  await expect(page.getByText('距结束剩余')).toHaveCount(0);
  await expect(page.getByText('¥69.00')).toBeVisible();
  expect(await host.mall.calls('goods/detail')).toHaveLength(2);
});

test('a flash sale lasts until the mall ends it, even if the phone’s clock is an hour ahead', async ({
  page,
}) => {
  await page.clock.install({ time: Date.now() + 3_600_000 });
  const { mall } = await openModule(page, { route: 'history', token: 'demo' });
  const sale = { id: 123, seconds: 600, price: 39 };
  await mall.act('startSeckill', sale);
  await page.getByText('云南小粒咖啡豆').tap();
  await expect(page.getByText('距结束剩余')).toHaveText('距结束剩余00：00：00');
  // The page reloads in the background, without the loading layer.
  await mall.plan('goods/detail', { delay: 1000 });
  await expect.poll(() => mall.calls('goods/detail')).toHaveLength(2);
  await page.waitForTimeout(400);
  await nothingCovers(page);
  await quantity(page).fill('');
  await mall.plan('goods/detail', { fail: 'dropped' });
  await expect.poll(() => mall.calls('goods/detail')).toHaveLength(3);
  await expect(page.getByText('39.00')).toBeVisible();
  await mall.act('startSeckill', { ...sale, seconds: 0 });
  await expect(page.getByText('¥69.00')).toBeVisible();
  await expect(quantity(page)).toHaveValue('');
});

const hostile = (mall: string) => `
  <script>window.broken = 'script'</script><style>* { display: none }</style><h2>安全提示</h2>
  <img src="x" onerror="window.broken = 'handler'"><img src="javascript:window.broken = 'source'">
  <svg onload="window.broken = 'drawing'"></svg><iframe src="javascript:top.broken = 'frame'"></iframe>
  <a href="javascript:window.broken = 'link'">点我领红包</a>
  <div style="position: fixed; inset: 0; z-index: 9999; background: white">遮住整个页面</div>
  <img src="${mall}/picture/goods/123/2.svg" alt="实拍">`;

test('a hostile product description can’t run scripts or cover the page', async ({ page }) => {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await host.mall.act('describe', { id: 123, html: hostile(host.mall.address) });
  await page.getByText('云南小粒咖啡豆').tap();
  await expect(page.getByText('立即购买')).toBeVisible();
  await drag(page, { x: 200, y: 700 }, 0, -600);
  await drag(page, { x: 200, y: 700 }, 0, -600);
  await drag(page, { x: 200, y: 700 }, 0, -300);
  await expect(page.getByRole('heading', { name: '安全提示' })).toBeVisible();
  await expect(page.getByAltText('实拍')).toHaveJSProperty('complete', true);
  await page.getByText('点我领红包').dispatchEvent('click');
  await expect(page.getByRole('tab', { name: '详情' })).toBeVisible();
  expect(await page.evaluate(() => 'broken' in window)).toBe(false);

  await drag(page, { x: 200, y: 200 }, 0, 300);
  await expect(page.getByText('¥69.00')).toBeInViewport();
});

test('no link or form can load another site into the module’s web view', async ({ page }) => {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  const elsewhere = 'https://elsewhere.example/';
  const traps = `<area href="${elsewhere}" style="display:block;height:90px"><a href="${elsewhere}">link</a>
    <form action="${elsewhere}"><button>send</button></form>`;
  await host.mall.act('describe', { id: 123, html: `<p>很香</p>${traps}` });
  await page.reload();
  await page.getByText('云南小粒咖啡豆').tap();
  await expect(page.getByText('立即购买')).toBeVisible();
  await drag(page, { x: 200, y: 700 }, 0, -600);
  await page.getByRole('tab', { name: '详情' }).tap();
  await expect(page.getByText('很香')).toBeVisible();
  await page.getByRole('link', { name: 'link' }).tap();
  await expect(page.locator('area, form')).toHaveCount(0);

  const tried = page.waitForRequest(/elsewhere/, { timeout: 1000 }).catch(() => 'nothing');
  await page.evaluate((traps) => {
    document.body.insertAdjacentHTML('beforeend', traps);
    for (const trap of document.querySelectorAll<HTMLElement>('body > area, body > a, button')) trap.click();
    document.querySelector('form')!.requestSubmit();
  }, traps);
  expect(await tried).toBe('nothing');
});

test('some product descriptions are reduced to their pictures', async ({ page }) => {
  let sheets = 0;
  await page.route('**/shop.css', (route) => {
    sheets++;
    const body =
      '* { display: none } .a { background: url("//img.example/a.png") } .b { background: url(ftp://b) }';
    return route.fulfill({ body, contentType: 'text/css', headers: { 'access-control-allow-origin': '*' } });
  });
  await page.route('**/*.png', (route) => route.fulfill({ path: 'public/assets/images/orlune/shop.png' }));
  const host = await openModule(page, { route: 'history', token: 'demo' });
  const pictures = async (html: string) => {
    await host.mall.act('describe', { id: 123, html, picturesOnly: true });
    await page.reload();
    await page.getByText('云南小粒咖啡豆').tap();
    await expect(page.getByText('立即购买')).toBeVisible();
    await expect(async () => {
      await drag(page, { x: 200, y: 700 }, 0, -600);
      await page.getByRole('tab', { name: '详情' }).tap({ timeout: 1000 });
    }).toPass();
    const shown = page.getByRole('tabpanel').last().locator('img');
    await expect(shown.first()).toBeVisible();
    return shown.evaluateAll((images) => images.map((image) => (image as HTMLImageElement).src));
  };
  expect(
    await pictures(`<p>文字</p><img alt='' src='//img.example/1.png' /><img src='javascript:1' />`),
  ).toEqual(['http://img.example/1.png']);
  const linked = `<link rel='stylesheet' href='//img.example/shop.css'><p>文字</p>`;
  expect(await pictures(linked)).toEqual(['http://img.example/a.png']);
  expect(await pictures(linked)).toEqual(['http://img.example/a.png']);
  expect(sheets).toBe(1);
});

test('reviews load ten at a time', async ({ page }) => {
  const host = await openGoods(page);
  const tab = page.getByRole('tab', { name: '评价' });
  await expect(async () => {
    await drag(page, { x: 200, y: 700 }, 0, -300);
    await expect(tab).toBeVisible({ timeout: 500 });
  }).toPass();
  await tab.tap();
  const comments = page.getByText(/^2024-05-/);
  await expect(comments).toHaveCount(10);
  // The list also scrolls if the finger starts on a strip of pictures.
  const picture = page.getByRole('tabpanel').last().locator('img[src*="/goods/"]').first();
  await drag(page, picture, 0, -500);
  await expect(picture).not.toBeInViewport();
  await expect(async () => {
    await drag(page, { x: 200, y: 700 }, 0, -600);
    await expect(page.getByText('2024-05-06 20:12')).toBeInViewport({ timeout: 500 });
  }).toPass();
  const asked = await host.mall.calls('goods/fictitious/comment');
  expect(asked.map((call) => call.body)).toEqual([1, 2, 3].map((page) => ({ id: '123', page, size: 10 })));
});

test('a product becomes a favourite only once the mall has saved it', async ({ page }) => {
  const host = await openGoods(page);
  await host.mall.plan('user/collect/add', { fail: 'status' });
  await page.getByText('收藏', { exact: true }).tap();
  await expect(page.getByText('网络异常')).toBeVisible();
  await expect(page.getByText('网络异常')).toBeHidden();
  await page.getByText('收藏', { exact: true }).tap();
  await expect(page.getByText('已收藏')).toBeVisible();
  // A tap that follows sooner would count as part of a double tap.
  await page.waitForTimeout(500);
  await page.getByText('已收藏').tap();
  await expect(page.getByText('收藏', { exact: true })).toBeVisible();
});

test('Buy Now creates one order, for the chosen address', async ({ page }) => {
  const host = await openGoods(page);
  await page.getByText('送至').tap();
  await page.getByText('龙口东路').tap();
  await expect(page.getByText('龙口东路')).toBeVisible();
  await page.getByText('立即购买').dblclick();
  await expect(page.getByText('订单确认')).toBeVisible();
  const orders = await host.mall.calls('flow/creatorder');
  expect(orders.map((call) => call.body)).toEqual([{ id: '123', num: '1', address_id: '52' }]);

  // Changing the quantity while the checkout is loading still works.
  await page.goBack();
  await host.mall.plan('flow/creatorder', { delay: 2000 });
  await page.getByText('立即购买').tap();
  await expect.poll(async () => (await host.mall.calls('flow/creatorder')).length).toBe(2);
  await page.getByLabel('增加').evaluate((button: HTMLElement) => button.click());
  await expect(page.locator('[data-store]')).toContainText('X2');

  // An address that has been deleted in the address book is no longer used, even after a change of tabs.
  await page.goBack();
  await drag(page, { x: 200, y: 700 }, 0, -300);
  await page.getByRole('tab', { name: '评价' }).tap();
  await page.getByText('立即购买').tap();
  await page.locator('[data-address]').tap();
  await page.locator('[data-address]', { hasText: '龙口东路' }).last().getByText('删除').tap();
  await expect.poll(() => host.mall.calls('user/address/delete')).toHaveLength(1);
  await page.goBack();
  await expect(page.locator('[data-address]')).toContainText('林小满');
  await page.goBack();
  await page.getByText('立即购买').tap();
  await expect(page.locator('[data-address]')).toContainText('林小满');
});

test('Buy Now with an expired login leads to the login page', async ({ page }) => {
  const { mall } = await openGoods(page);
  await expect(page.getByText('送至')).toBeVisible();
  await mall.plan('user/address/list', { answer: loginExpired });
  await page.getByText('立即购买').tap();
  await toastShown(page, '用户登录信息已过期');
  await expect(page.getByText('手机号登录')).toBeVisible();
  // The address isn't kept for the next user.
  await page.goBack();
  await expect(page.getByText('送至')).toBeHidden();
});

test('a product that couldn’t be loaded can be reloaded', async ({ page }) => {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await host.mall.plan('goods/detail', { fail: 'refused' });
  await page.getByText('云南小粒咖啡豆').tap();
  await page.getByText('操作失败，请稍后重试').tap();
  await expect(page.getByText('立即购买')).toBeVisible();
});

test('a long service note stays on one line', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'history', token: 'demo' });
  const note = '店铺发货并提供售后，七天无理由退换，破损包赔，全国联保';
  const goods_info = { goods_price: '69', market_price: '100', stock: '5', is_hot: 1, commitment: note };
  const answer = { code: 0, data: { goods_img: [], goods_info: { ...goods_info, seckill: {} } } };
  await mall.plan('goods/detail', { answer });
  await page.getByText('云南小粒咖啡豆').tap();
  for (const text of ['6.9折', '热销', note])
    expect((await page.getByText(text).boundingBox())!.height).toBeLessThan(24);
});

test('a product that can’t be bought has no buttons for buying it', async ({ page }) => {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  const open = async (goods: object) => {
    const goods_info = { goods_id: 123, stock: '5', is_on_sale: 1, seckill: {}, ...goods };
    await host.mall.plan('goods/detail', { answer: { code: 0, data: { goods_img: [], goods_info } } });
    await page.reload();
    await page.getByText('云南小粒咖啡豆').tap();
  };
  await open({ stock: '0' });
  await expect(page.getByText('库存不足')).toBeVisible();
  await expect(page.getByText(/购物车/)).toHaveCount(0);
  await open({ is_on_sale: 0 });
  await expect(page.getByText('商品已下架')).toBeVisible();
  await expect(page.getByText(/收藏|立即购买/)).toHaveCount(0);
  await expect(page.getByText('购物车')).toBeVisible();
  await host.mall.act('becomeSeller');
  await open({});
  await expect(page.getByText('猜你喜欢')).toBeVisible();
  await expect(page.getByText(/购物车|立即购买/)).toHaveCount(0);
});
