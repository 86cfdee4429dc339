import { expect, test } from '@playwright/test';

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#dialogs');
  await expect(page.getByText('confirm')).toBeVisible();
});

test('an alert closes first and then acts, and a tap beside it does nothing', async ({ page }) => {
  await page.getByText('confirm').tap();
  const alert = page.getByRole('dialog');
  await expect(alert).toContainText('确认删除选中的商品？');
  await page.touchscreen.tap(20, 400);
  await alert.getByText('删除', { exact: true }).tap();
  await expect(alert).toBeHidden();
  // Nothing of the card below, from which it was opened.
  await expect(page.locator('[data-log] li')).toHaveText(['deleted']);
});

test('a button that keeps the dialog open leaves closing to the caller', async ({ page }) => {
  await page.getByText('slow').tap();
  const alert = page.getByRole('dialog');
  await alert.getByRole('button').tap();
  await expect(page.getByText('binding')).toBeVisible();
  await expect(alert).toBeVisible();
  await expect(alert).toBeHidden();
});

test('an action sheet stays for the action that needs it, and its separate button takes none', async ({
  page,
}) => {
  await page.getByText('photo').tap();
  const sheet = page.getByRole('dialog');
  await sheet.getByText('从相册选择').tap();
  await expect(page.getByText('gallery')).toBeVisible();
  await expect(sheet).toBeVisible();
  await sheet.getByText('取消').tap();
  await expect(sheet).toBeHidden();
});

test('a dialog hands back what was typed into it, and nothing after a tap beside it', async ({ page }) => {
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
