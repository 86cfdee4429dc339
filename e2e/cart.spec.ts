import { expect, type Page, test } from '@playwright/test';
import { openModule, TestHost } from './host';
import { loginExpired, signIn } from './ownPage';

const bodies = async (calls: Promise<{ body: unknown }[]>) => (await calls).map(({ body }) => body);

const parts = (page: Page) => ({
  store: (name: string) => page.locator('[data-store]', { hasText: name }),
  line: (id: number) => page.locator(`[data-line="${id}"]`),
  all: page.locator(':text("全选")').locator('..').getByRole('checkbox'),
});

test('the cart shows the ticks and quantities that the mall has saved', async ({ page }) => {
  const host = await openModule(page, { route: 'cart', token: 'demo' });
  const { store, line } = parts(page);

  await store('青禾生活馆').getByRole('checkbox').first().click();
  await expect(page.getByText('去结算(4)')).toBeVisible();
  expect(await bodies(host.mall.calls('cart/checked'))).toEqual([{ rec_id: ['901', '903', '902'] }]);

  const mugs = line(901);
  await mugs.getByRole('button', { name: '+', exact: true }).click();
  await expect(page.getByText('去结算(5)')).toBeVisible();
  await expect(mugs).toContainText('3');

  await host.mall.plan('cart/update', { fail: 'refused' });
  await host.mall.plan('cart', { fail: 'dropped' });
  await mugs.getByRole('button', { name: '+', exact: true }).click();
  await expect(page.getByText('请求失败')).toBeVisible();
  await expect(mugs).toContainText('3');
  expect(await bodies(host.mall.calls('cart/update'))).toEqual([
    { id: 901, amount: 3 },
    { id: 901, amount: 4 },
  ]);

  await page.getByText('去结算(5)').click();
  await page.getByPlaceholder('密码').fill('123456');
  await page.getByText('配送方式').last().tap();
  await page.getByRole('dialog').getByText('次日达').tap();
  await page.getByText('确定').tap();
  await page.getByText('提交订单').tap();
  await expect(page.locator('[data-route=materialOrderPage]')).toBeVisible();
  expect(await host.mall.calls('payment/pay')).toEqual([]);
  const [placed] = await host.mall.calls('flow/down');
  expect(placed!.body.shipping).toMatchObject([{ shipping_id: 31 }, { shipping_id: 32 }]);
});

test('a tap that just misses the + button still adds one piece', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await expect(page.getByText('去结算(3)')).toBeVisible();
  const plus = parts(page).line(901).getByRole('button', { name: '+', exact: true });
  const { x, y } = (await plus.boundingBox())!;
  await page.touchscreen.tap(x + 12, y + 31);
  await expect(page.getByText('去结算(4)')).toBeVisible();
  await page.touchscreen.tap(x - 18, y + 12);
  await page.waitForTimeout(300);
  expect(await bodies(mall.calls('cart/update'))).toEqual([{ id: 901, amount: 3 }]);
});

test('quick taps on ticks and on + all count', async ({ page }) => {
  const host = await openModule(page, { route: 'cart', token: 'demo' });
  const { line } = parts(page);
  await host.mall.plan('cart/checked', { delay: 300 });
  await line(901).getByRole('checkbox').click();
  await line(903).getByRole('checkbox').click();
  await expect(page.getByText('去结算(0)')).toBeVisible();
  expect(await bodies(host.mall.calls('cart/checked'))).toEqual([{ rec_id: ['903'] }, { rec_id: [] }]);

  await host.mall.plan('cart/update', { delay: 700 });
  const plus = line(901).getByRole('button', { name: '+', exact: true });
  for (let tap = 0; tap < 3; tap++) await plus.tap();
  await expect(line(901)).toContainText('5');
  await expect.poll(() => bodies(host.mall.calls('cart/update'))).toContainEqual({ id: 901, amount: 5 });
});

test('the checkout contains the ticked lines even if the cart couldn’t be reloaded', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  const { line } = parts(page);
  const sum = page.locator('[data-pay-info=合计金额]');
  // The mall saves the tick, but the cart can't be reloaded.
  await expect(page.getByText('去结算(3)')).toBeVisible();
  await mall.plan('cart', { fail: 'dropped' });
  await line(902).getByRole('checkbox').click();
  await expect(page.getByText('合计：')).toHaveText('合计：--');
  await page.getByText('去结算', { exact: true }).tap();
  await expect(sum).toHaveText('￥199.50');
  await page.goBack();

  // The shopper unticks a line while the checkout is loading.
  await mall.plan('flow', { delay: 2000 });
  await page.getByText('去结算(4)').click();
  await expect.poll(async () => (await mall.calls('flow')).length).toBe(2);
  await line(902)
    .getByRole('checkbox')
    .evaluate((box: HTMLElement) => box.click());
  await expect(sum).toHaveText('￥119.60');
});

test('products that can no longer be ordered are marked as off sale in the cart', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'cart', token: 'demo' });
  await expect(page.getByText('去结算(3)')).toBeVisible();
  for (const id of [107, 119]) await mall.act('goods/withdraw', { id });
  await page.getByText('去结算(3)').tap();
  await expect(page.getByText('已下架')).toHaveCount(2);
  await expect(parts(page).line(901).getByRole('checkbox')).not.toBeChecked();

  await parts(page).line(902).tap();
  await page.getByText('立即购买').tap({ trial: true });
  await mall.act('goods/withdraw', { id: 113 });
  await page.getByText('立即购买').tap();
  await expect(page.getByText('立即购买')).toBeHidden();
});

test('signing in after an expired login leads back to the cart', async ({ page }) => {
  const host = new TestHost(page);
  await host.mall.plan('cart', { answer: loginExpired });
  await host.open({ route: 'cart', token: 'old' });
  await signIn(page);
  await expect(page.getByText('去结算')).toBeVisible();
});

test('an empty cart suggests other products', async ({ page }) => {
  const host = await openModule(page, { route: 'cart', token: 'demo' });
  await host.mall.act('goods/withdraw', { id: 113 });
  const { line, all } = parts(page);

  // Products that are off sale can't be ordered, but they can be deleted.
  await expect(line(902)).toBeVisible();
  await page.getByRole('button', { name: '编辑' }).click();
  await all.click();
  await expect(page.getByRole('checkbox', { checked: false })).toHaveCount(0);
  await page.getByRole('button', { name: '删除' }).click();
  await expect(page.getByText('确认删除选中的商品？')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();

  await expect(page.getByText('购物车无商品')).toBeVisible();
  expect(await bodies(host.mall.calls('cart/delete'))).toEqual([{ id: [901, 902, 903] }]);
  await expect(page.getByText('可能你想要')).toBeInViewport();
  await expect(page.locator('[data-suggested]')).toHaveCount(5);
  await expect(page.getByRole('button', { name: /完成|编辑|去结算/ })).toHaveCount(0);

  await page.locator('[data-suggested]').first().click();
  await page.getByText('加入购物车', { exact: true }).click();
  await expect(page.getByText('加入购物车成功')).toBeVisible();
  await host.mall.plan('cart', { delay: 1500 });
  await page.goBack();
  await expect(page.getByText('购物车无商品')).toBeHidden({ timeout: 500 });
  await expect(page.getByText('去结算(1)')).toBeVisible();
});
