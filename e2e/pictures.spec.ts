import { expect, type Page, test } from '@playwright/test';

const png = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAIAAAB7QOjdAAAADUlEQVR4nGP4z8AARAAH/wH/XyrwmwAAAABJRU5ErkJggg==',
  'base64',
);

async function open(page: Page) {
  const asked: string[] = [];
  await page.route('**/pictures/*', async (route) => {
    const url = route.request().url();
    asked.push(url);
    if (url.includes('broken')) return route.fulfill({ status: 404 });
    await page.waitForTimeout(300);
    return route.fulfill({ body: png, contentType: 'image/png' });
  });
  await page.goto('dev/showcase.html#pictures');
  return asked;
}

test('a placeholder is shown until the picture has loaded', async ({ page }) => {
  const asked = await open(page);
  const good = page.getByRole('img', { name: 'good' });
  await expect(page.locator('[data-placeholder]')).toHaveCount(4);
  await expect(good).toBeVisible();
  await expect(page.locator('[data-placeholder]')).toHaveCount(1);
  expect(await good.boundingBox()).toMatchObject({ width: 160, height: 80 });
  expect(await page.getByRole('img', { name: 'only a width' }).boundingBox()).toMatchObject({
    width: 100,
    height: 50,
  });
  await page.waitForTimeout(300);
  expect(asked.filter((url) => url.includes('broken'))).toHaveLength(4);
  await page.route('**/pictures/broken*', (route) => route.fulfill({ body: png, contentType: 'image/png' }));
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect(page.locator('[data-placeholder]')).toHaveCount(0);
  await expect(page.getByText('no address')).toBeVisible();
});
