import { expect, test } from '@playwright/test';
import { unreadable } from './readable';

for (const piece of ['kit', 'kitMedia']) {
  test(`everything on the page ${piece} can be read and seen, by day and by night`, async ({ page }) => {
    await page.goto(`dev/showcase.html#${piece}`);
    await page.locator('html[data-ready]').waitFor();
    await page.waitForLoadState('networkidle');
    expect(await unreadable(page)).toEqual([]);
    await page.getByText('换肤').tap();
    await expect(page.locator('html')).toHaveAttribute('data-look', 'night');
    expect(await unreadable(page)).toEqual([]);
  });
}

test('an alert does what it asks about once, and only after a yes', async ({ page }) => {
  await page.goto('dev/showcase.html#kitMedia');
  const button = page.getByText('清空浏览记录');
  const dialog = page.getByRole('dialog');

  await button.tap();
  await dialog.getByText('关闭').tap();
  await expect(dialog).toHaveCount(0);

  await button.tap();
  await page.touchscreen.tap(20, 20);
  await expect(dialog).toHaveCount(0);
  await expect(button).toContainText('0 次');

  await button.tap();
  await dialog.getByText('确定').dblclick();
  await expect(dialog).toHaveCount(0);
  await expect(button).toContainText('1 次');
});

test('a tap on the bar of a video seeks, its full-screen button doesn’t', async ({ page }) => {
  await page.goto('dev/showcase.html#kitMedia');
  await page.getByLabel('全屏').tap();
  await page.getByRole('dialog').getByText('关闭').tap();
  await expect(page.getByText('00:30')).toBeVisible();
  await page.getByRole('slider').tap();
  await expect(page.getByText('01:00')).toBeVisible();
});

test('a stepper, its field and its owner agree on the number', async ({ page }) => {
  await page.goto('dev/showcase.html#kit');
  const field = page.getByRole('textbox');
  const agree = async (number: string) => {
    await expect(field).toHaveValue(number);
    await expect(page.getByRole('status')).toHaveText(number);
  };
  await page.getByLabel('-').tap();
  await agree('1');
  await field.fill('');
  await expect(page.getByRole('status')).toHaveText('1');
  await field.fill('0');
  await agree('1');
  await field.fill('12');
  await page.getByLabel('+').tap();
  await page.getByLabel('+').tap();
  await agree('13');
  await page.getByLabel('-').tap();
  await agree('12');
});
