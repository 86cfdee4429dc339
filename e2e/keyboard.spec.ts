import { expect, test } from '@playwright/test';

test('the keyboard doesn’t cover the field that is being filled in', async ({ page }) => {
  await page.goto('dev/showcase.html#keyboard');
  const field = page.getByPlaceholder('field 14');
  await field.tap();
  // Some web views make the whole page shorter when the keyboard opens.
  await page.setViewportSize({ width: 390, height: 500 });
  await expect(page.getByText('keyboard: 344')).toBeVisible();
  expect((await page.locator('#app').boundingBox())!.height).toBe(844);
  await expect(field).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(page.getByText('keyboard: 0')).toBeVisible();
  await expect(page.getByText('bottom of the page')).toBeInViewport({ ratio: 1 });
});
