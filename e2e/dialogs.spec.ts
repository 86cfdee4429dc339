import { expect, test } from '@playwright/test';

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#dialogs');
  await expect(page.getByText('confirm')).toBeVisible();
});

test('an alert is closed only by its buttons', async ({ page }) => {
  await page.getByText('confirm').tap();
  const alert = page.getByRole('dialog');
  await expect(alert).toContainText('确认删除选中的商品？');
  await page.touchscreen.tap(20, 400);
  await alert.getByText('删除', { exact: true }).tap();
  await expect(alert).toBeHidden();
  // The taps haven't reached the card from which the alert was opened.
  await expect(page.locator('[data-log] li')).toHaveText(['deleted']);
});

test('a dialog can stay open after a tap on its button until the caller closes it', async ({ page }) => {
  await page.getByText('slow').tap();
  const alert = page.getByRole('dialog');
  await alert.getByRole('button').tap();
  await expect(page.getByText('binding')).toBeVisible();
  await expect(alert).toBeVisible();
  await expect(alert).toBeHidden();
});

test('an action sheet can stay open after a choice', async ({ page }) => {
  await page.getByText('photo').tap();
  const sheet = page.getByRole('dialog');
  await sheet.getByText('从相册选择').tap();
  await expect(page.getByText('gallery')).toBeVisible();
  await expect(sheet).toBeVisible();
  await sheet.getByText('取消').tap();
  await expect(sheet).toBeHidden();
});

test('a dialog returns the typed text, or nothing after a tap outside it', async ({ page }) => {
  const log = page.locator('[data-log] li');
  await page.getByText('ask').tap();
  await expect(page.getByPlaceholder('your name')).toBeFocused();
  await page.keyboard.type('Lin');
  await page.getByText('Enter closes it').tap();
  await expect(page.getByPlaceholder('your name')).not.toBeFocused();
  await page.getByPlaceholder('your name').press('Enter');
  await expect(log).toHaveText(['name: Lin']);
  await page.getByText('ask').tap();
  await page.locator('[data-barrier]').tap({ position: { x: 10, y: 420 } });
  await expect(log).toHaveText(['name: Lin', 'name: undefined']);
});
