import { expect, test } from '@playwright/test';

const title = (depth: number) => ({ name: `page ${depth}`, exact: true });

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#pageStack');
  await expect(page.getByRole('heading', title(1))).toBeVisible();
});

test('a covered page that closes itself leaves the page above it open', async ({ page }) => {
  await page.getByRole('button', { name: 'open', exact: true }).tap();
  await page.locator('[data-route]').last().getByText('open, close late').tap();
  await expect(page.getByRole('heading', title(3))).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', title(3))).toBeVisible();
  await page.locator('[data-route]').last().getByText('close', { exact: true }).tap();
  await expect(page.getByRole('heading', title(1))).toBeVisible();
  await expect(page.getByText('result: late')).toBeVisible();
});

test('the back key closes the top dialog first, then the page below it', async ({ page }) => {
  const top = page.locator('[data-route]').last();
  await top.getByText('open', { exact: true }).tap();
  await expect(page.getByRole('heading', title(2))).toBeVisible();
  await top.getByText('dialog', { exact: true }).tap();
  await expect(page.getByText('dialog of 2')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('dialog of 2')).toBeHidden();
  await expect(page.getByRole('heading', title(2))).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', title(1))).toBeVisible();
});

test('each of ten open pages keeps its scroll position', async ({ page }) => {
  const top = page.locator('[data-route]').last();
  const rows = top.locator('[data-rows]');
  for (let depth = 1; depth < 10; depth++) {
    await rows.evaluate((list, offset) => list.scrollTo(0, offset), depth * 40);
    await top.getByText('open', { exact: true }).tap();
    await expect(top.getByRole('heading', title(depth + 1))).toBeVisible();
  }
  for (let depth = 9; depth >= 1; depth--) {
    await top.getByText('close', { exact: true }).tap();
    await expect(top.getByRole('heading', title(depth))).toBeVisible();
    expect(await rows.evaluate((list) => list.scrollTop)).toBe(depth * 40);
  }
});

test('replaced pages and dialogs are removed from the stack', async ({ page }) => {
  const top = page.locator('[data-route]').last();
  await top.getByText('open', { exact: true }).tap();
  await expect(page.getByRole('heading', title(2))).toBeVisible();
  await top.getByText('replace', { exact: true }).tap();
  await expect(page.getByRole('heading', title(100))).toBeVisible();
  await expect(page.locator('[data-route]')).toHaveCount(2);
  await top.getByText('replace all', { exact: true }).tap();
  await expect(page.getByRole('heading', title(200))).toBeVisible();
  await expect(page.locator('[data-route]')).toHaveCount(1);
});

test('replacing a covered page also closes the page above it', async ({ page }) => {
  const top = page.locator('[data-route]').last();
  await top.getByText('open', { exact: true }).tap();
  await top.getByText('open, replace late').tap();
  await expect(top.getByRole('heading', title(100))).toBeVisible();
  await expect(page.locator('[data-route]')).toHaveCount(2);
  await page.goBack();
  await expect(top.getByRole('heading', title(1))).toBeVisible();
});

test('a covered page reacts only once to several changes, when it is shown again', async ({ page }) => {
  const top = page.locator('[data-route]').last();
  await top.getByText('open', { exact: true }).tap();
  await top.getByText('news').tap();
  await top.getByText('news').tap();
  await expect(top.getByText('heard: 2')).toBeVisible();
  await expect(page.getByText('heard: 0')).toBeAttached();
  await page.goBack();
  await expect(top.getByText('heard: 1')).toBeVisible();
});

test('the app shows through only while a see-through page is open', async ({ page }) => {
  const body = page.locator('body');
  await page.getByText('see-through').tap();
  await expect(body).toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
  await expect(page.getByRole('heading', title(1))).toBeHidden();
  await page.goBack();
  await expect(body).not.toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
});

test('the loading layer disappears with the page that is loading', async ({ page }) => {
  const top = page.locator('[data-route]').last();
  const loading = page.locator('[data-overlay=loading]');
  await top.getByText('open', { exact: true }).tap();
  await top.getByText('work').tap();
  await expect(loading).toBeVisible();
  await page.goBack();
  await expect(loading).toBeHidden({ timeout: 1000 });
  await expect(top.getByRole('heading', title(1))).toBeVisible();
});

test('going back twice in quick succession doesn’t leave the module', async ({ page }) => {
  await page.locator('[data-route]').last().getByText('open', { exact: true }).tap();
  await expect(page.getByRole('heading', title(2))).toBeVisible();
  for (let press = 0; press < 4; press++) {
    await page.evaluate(() => {
      history.back();
      history.back();
      const start = performance.now();
      while (performance.now() < start + 200);
    });
  }
  await expect(page.getByRole('heading', title(1))).toBeVisible();
  await page.locator('[data-route]').last().getByText('open', { exact: true }).tap();
  await expect(page.getByRole('heading', title(2))).toBeVisible();
});

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('two quick taps open only one page', async ({ page }) => {
    const open = page.getByRole('button', { name: 'open', exact: true });
    const box = (await open.boundingBox())!;
    await page.touchscreen.tap(box.x + 5, box.y + 5);
    await page.touchscreen.tap(box.x + 5, box.y + 5);
    await expect(page.locator('[data-route]')).toHaveCount(2);
    await page.waitForTimeout(500);
    await expect(page.locator('[data-route]')).toHaveCount(2);
    await expect(page.getByRole('heading', title(1))).toBeHidden();
    await page.locator('[data-route]').last().getByText('close', { exact: true }).tap();
    await expect(page.getByRole('heading', title(1))).toBeVisible();
    await expect(page.locator('[data-route]')).toHaveCount(1);
  });
});
