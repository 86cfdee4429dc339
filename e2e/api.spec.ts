import { expect, test } from '@playwright/test';
import { MallControl } from '../dev/mall/MallControl';

let mall: MallControl;
test.beforeEach(({ baseURL }) => {
  mall = new MallControl(baseURL!, crypto.randomUUID());
});

test('a product list is cached for ten minutes', async ({ page }) => {
  let time = Date.now();
  // The page's clock stands still, so that reading the cache can't time out on a busy machine.
  await page.clock.install({ time: time - 60_000 });
  await page.clock.pauseAt(time);
  const asked = async (query: Record<string, string>) => {
    await page.goto('about:blank'); // otherwise the same address wouldn't be loaded again
    await page.clock.setSystemTime(++time);
    await page.goto(`dev/showcase.html?${new URLSearchParams({ api: mall.api, ...query })}#requests`);
    await expect(page.getByText('40 件商品')).toBeVisible();
    // The second answer comes from the cache, so the first one has been stored by then.
    await page.getByText('再次查询').click();
    await expect(page.getByText('已查询2次')).toBeVisible();
    return (await mall.calls('goods/list')).length;
  };

  expect(await asked({})).toBe(1);
  time += 595_000;
  expect(await asked({})).toBe(1);
  expect(await asked({ page: '2' })).toBe(2);
  expect(await asked({ version: '2.13' })).toBe(3);
  // The cache now contains the answer from this API version.
  expect(await asked({ version: '2.13' })).toBe(3);
  time += 610_000;
  expect(await asked({ version: '2.13' })).toBe(4);
  // The phone's clock has been set back.
  time -= 700_000;
  expect(await asked({ version: '2.13' })).toBe(5);
});

test('a cached product list is shown even if the connection fails', async ({ page }) => {
  const time = Date.now();
  await page.clock.install({ time: time - 60_000 });
  await page.clock.pauseAt(time);
  await mall.plan('goods/list', { answer: { code: 0, data: null } });
  await page.goto(`dev/showcase.html?${new URLSearchParams({ api: mall.api })}#requests`);
  for (const [index, total] of ['0', '40', '40'].entries()) {
    await expect(page.getByText(`已查询${index + 1}次`)).toBeVisible();
    await expect(page.getByText(`${total} 件商品`, { exact: true })).toBeVisible();
    await page.clock.runFor(1000); // otherwise the next tap would be ignored as part of a double tap
    await page.getByText('再次查询').click();
  }
  expect(await mall.calls('goods/list')).toHaveLength(2);

  await page.clock.resume();
  await page.route('**/*.wasm*', (route) => setTimeout(() => route.continue(), 1000));
  await mall.plan('goods/list', { fail: 'dropped' });
  await page.reload();
  await expect(page.getByText('40 件商品')).toBeVisible();
  expect(await mall.calls('goods/list')).toHaveLength(3);
});

test('a product list is shown even if the code for the cache never arrives', async ({ page }) => {
  const address = `dev/showcase.html?${new URLSearchParams({ api: mall.api })}#requests`;
  await page.clock.install();
  await page.route(/ZelvoCacheManager|carefulJson/, () => {});
  await page.goto(address);
  await expect(page.getByText('40 件商品')).toBeVisible();

  // The number 1.0 needs the parser in `carefulJson`, which never arrives.
  await mall.plan('goods/list', { answer: '{"code":0,"data":[],"version":1.0}' });
  await page.getByText('再次查询').click();
  await expect.poll(async () => (await mall.calls('goods/list')).length).toBe(2);
  await page.clock.runFor(31_000);
  await expect(page.getByText('未知错误')).toBeVisible();
});

test('a product list loads even if earlier requests failed or the database can’t be opened', async ({
  page,
}) => {
  const address = `dev/showcase.html?${new URLSearchParams({ api: mall.api })}#requests`;
  await mall.plan('goods/list', { fail: 'refused' });
  await mall.plan('goods/list', { fail: 'dropped' });
  await page.goto(address);
  await expect(page.getByText('操作失败，请稍后重试')).toBeVisible();
  await page.reload();
  await expect(page.getByText('未知错误')).toBeVisible();
  await page.reload();
  await expect(page.getByText('40 件商品')).toBeVisible();

  await page.route('**/*.wasm*', (route) => route.abort());
  await page.reload();
  await expect(page.getByText('40 件商品')).toBeVisible();
  expect(await mall.calls('goods/list')).toHaveLength(4);
});
