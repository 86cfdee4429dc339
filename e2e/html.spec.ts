import { expect, test } from '@playwright/test';

test('foreign HTML shows texts and pictures, runs nothing and stays in its box', async ({ page }) => {
  await page.goto('dev/showcase.html#html');
  await expect(page.getByRole('heading', { name: 'A title' })).toBeVisible();
  await expect(page.getByAltText('house')).toHaveJSProperty('complete', true);
  await expect(page.getByAltText(/unsafe|inline/)).toHaveCount(0);
  await expect(page.locator('form, input, area, svg a')).toHaveCount(0);
  expect(await page.evaluate(() => 'broken' in window)).toBe(false);
  const width = await page.getByText('A box made for a wide').evaluate((box) => box.clientWidth);
  expect(width).toBeLessThan(390);
  const cover = (await page.getByText('cover').boundingBox())!;
  expect(cover.y).toBeGreaterThan(0);
  expect(cover.height).toBeLessThan(500);

  await page.getByText('unsafe one').click({ force: true });
  await expect(page.getByText('tapped: nothing')).toBeVisible();
  await page.getByRole('link', { name: 'link' }).dispatchEvent('click');
  await expect(page.getByText('tapped: https://mall.example/help')).toBeVisible();
  await page.getByAltText('person').tap();
  await expect(page.getByText(/tapped: .*mine\.png/)).toBeVisible();
  expect(page.url()).toContain('showcase.html');
});
