import { expect, test } from '@playwright/test';
import { MallControl } from '../dev/mall/MallControl';

let mall: MallControl;
test.beforeEach(({ baseURL }) => {
  mall = new MallControl(baseURL!, crypto.randomUUID());
});

test('a goods list is kept for ten minutes, for its parameters and API version', async ({ page }) => {
  let time = Date.now();
  // On a busy machine the phone's answer may come late: the page's clock stands still, so it waits for it.
  await page.clock.install({ time: time - 60_000 });
  await page.clock.pauseAt(time);
  const asked = async (query: Record<string, string>) => {
    await page.goto('about:blank'); // else the same address would not be loaded again
    await page.clock.setSystemTime(++time);
    await page.goto(`dev/showcase.html?${new URLSearchParams({ api: mall.api, ...query })}#requests`);
    await expect(page.getByText('40 件商品')).toBeVisible();
    // The second answer comes from the phone, so the first one has been kept by then.
    await page.getByText('再次查询').click();
    await expect(page.getByText('已查询2次')).toBeVisible();
    return (await mall.calls('goods/list')).length;
  };

  expect(await asked({})).toBe(1);
  time += 595_000;
  expect(await asked({})).toBe(1);
  expect(await asked({ page: '2' })).toBe(2);
  expect(await asked({ version: '2.13' })).toBe(3);
  // That answer has replaced the first one, which came from another version.
  expect(await asked({ version: '2.13' })).toBe(3);
  time += 610_000;
  expect(await asked({ version: '2.13' })).toBe(4);
  // The phone's clock has been put back.
  time -= 700_000;
  expect(await asked({ version: '2.13' })).toBe(5);
});

test('what the phone has kept serves on a dead line too; an answer without a list is not kept', async ({
  page,
}) => {
  const time = Date.now();
  await page.clock.install({ time: time - 60_000 });
  await page.clock.pauseAt(time);
  await mall.plan('goods/list', { answer: { code: 0, data: null } });
  await page.goto(`dev/showcase.html?${new URLSearchParams({ api: mall.api })}#requests`);
  for (const [index, total] of ['0', '40', '40'].entries()) {
    await expect(page.getByText(`已查询${index + 1}次`)).toBeVisible();
    await expect(page.getByText(`${total} 件商品`, { exact: true })).toBeVisible();
    await page.clock.runFor(1000); // else the next tap would be the second of a double one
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

test('files that do not come hold up no answer', async ({ page }) => {
  const address = `dev/showcase.html?${new URLSearchParams({ api: mall.api })}#requests`;
  await page.clock.install();
  await page.route(/ZelvoCacheManager|carefulJson/, () => {});
  await page.goto(address);
  await expect(page.getByText('40 件商品')).toBeVisible();

  // "1.0" takes the careful reader.
  await mall.plan('goods/list', { answer: '{"code":0,"data":[],"version":1.0}' });
  await page.getByText('再次查询').click();
  await expect.poll(async () => (await mall.calls('goods/list')).length).toBe(2);
  await page.clock.runFor(31_000);
  await expect(page.getByText('未知错误')).toBeVisible();
});

test('a list that failed is asked for again, and a database that does not start is no obstacle', async ({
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
