import { expect, test } from '@playwright/test';
import { drag } from './gestures';

test('a row that is dragged halfway opens and shows its button', async ({ page }) => {
  await page.goto('dev/showcase.html#slideRow');
  const row = page.getByText('first row');
  const remove = page.getByText('delete first');
  // The first ten pixels of a drag only decide its direction.
  await drag(page, row, -50, 0);
  await expect(remove).not.toBeInViewport();
  await drag(page, row, -70, 0);
  await expect(remove).toBeInViewport({ ratio: 1 });
  expect((await remove.boundingBox())!.x).toBe(290);

  await remove.tap();
  await expect(page.getByText('done: deleted first')).toBeVisible();
  await expect(remove).not.toBeInViewport();
  await row.tap();
  await expect(page.getByText('done: opened first')).toBeVisible();

  await row.focus();
  await page.keyboard.press('Tab');
  await expect(remove).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Tab');
  await expect(remove).not.toBeInViewport();

  await drag(page, page.getByText('third row'), -200, 0);
  expect((await page.getByText('third row').boundingBox())!.x).toBe(0);
});
