import { expect, test } from '@playwright/test';

test('the button after a shortened text is at the end of its last line', async ({ page }) => {
  await page.goto('dev/showcase.html#tailText');
  const tail = page.getByRole('button', { name: '展开' });
  const cut = page.locator('[aria-hidden]').first();
  const end = async () => {
    const box = (await tail.boundingBox())!;
    return box.x + box.width;
  };
  const right = 16 + ((390 - 32) * 2) / 3;
  expect(await end()).toBeLessThanOrEqual(right);
  expect(await end()).toBeGreaterThan(right - 20);
  const narrow = (await cut.textContent())!.length;
  await page.setViewportSize({ width: 600, height: 844 });
  await expect.poll(async () => (await cut.textContent())!.length).toBeGreaterThan(narrow);
  await page.setViewportSize({ width: 300, height: 844 });
  await tail.tap();
  await expect.poll(async () => (await cut.textContent())!.length).toBeGreaterThan(2 * narrow);
  await expect(page.getByText('… more')).toBeHidden();
  await expect(page.getByText(/包邮到家$/)).toHaveCount(1);
});
