import { expect, test } from '@playwright/test';

test.beforeEach(async ({ page }) => {
  await page.clock.install();
  await page.goto('dev/showcase.html#overlay');
  await page.getByText('taps: 0').waitFor();
  await page.clock.pauseAt(Date.now() + 60_000);
});

test('a toast blocks all taps until it disappears by itself', async ({ page }) => {
  const message = page.getByRole('alert');
  await page.getByText('message').tap();
  await page.clock.runFor(99);
  await expect(message).toBeHidden();
  await page.clock.runFor(1);
  await expect(message).toHaveText('请求失败');
  await page.getByText('taps: 0').tap({ force: true });
  await page.clock.runFor(1299);
  await expect(message).toHaveCSS('opacity', '1');
  await page.clock.runFor(101);
  await expect(message).toBeHidden();
  await expect(page.getByText('taps: 0')).toBeVisible();
});

test('a tap or a toast hides the loading layer', async ({ page }) => {
  const loading = page.locator('[data-overlay=loading]');
  await page.getByText('loading', { exact: true }).tap();
  await page.clock.runFor(60_000);
  await loading.tap();
  await page.clock.runFor(100);
  await expect(loading).toBeHidden();

  await page.getByText('signed out while loading').tap();
  await page.clock.runFor(100);
  await expect(page.getByRole('alert')).toHaveText('用户登录信息已过期');
  await expect(loading).toBeHidden();
});

test('a loading layer that was tapped away returns only after another tap', async ({ page }) => {
  const loading = page.locator('[data-overlay=loading]');
  const steps = page.getByText('one step after another');
  await steps.tap();
  await page.clock.runFor(300);
  await loading.tap({ position: { x: 20, y: 20 } });
  for (let time = 0; time < 2000; time += 200) {
    await page.clock.runFor(200);
    await expect(loading).toBeHidden();
  }
  await steps.tap();
  await page.clock.runFor(1000);
  await expect(loading).toBeVisible();
});

test('the loading layer stays until the last of several tasks has finished', async ({ page }) => {
  const loading = page.locator('[data-overlay=loading]');
  await page.getByText('two works').tap();
  await page.getByText('quick work').tap();
  await page.clock.runFor(99);
  await expect(loading).toBeHidden();
  await page.clock.runFor(600);
  await expect(loading).toHaveCSS('opacity', '1');
  await page.clock.runFor(201);
  await expect(loading).toBeHidden();

  await page.getByText('quick work').tap();
  for (let step = 0; step < 10; step++) {
    await page.clock.runFor(20);
    await expect(loading).toBeHidden();
  }
});
