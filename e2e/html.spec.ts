import { expect, test } from '@playwright/test';
import { TestHost } from './host';
import { unreadable } from './readable';

test('HTML from the mall can’t run scripts or leave its box', async ({ page }) => {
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

test('black text from the mall is readable in the night theme', async ({ page }) => {
  const content = '<p style="color: black">每天 9:00 开门</p>周末也是';
  const articles = [{ id: 1, title: '营业时间', content }];
  const host = new TestHost(page);
  await host.mall.plan('shop/system', { answer: { code: 0, data: articles } });
  await host.open({ route: 'HelpCenterPage', skin_mode: 'night' });
  await expect(page.getByText('每天 9:00 开门')).toBeVisible();
  expect(await unreadable(page)).toEqual([]);

  await host.mall.plan('article', { answer: { code: 0, data: { list: articles } } });
  await host.open({ route: 'main', skin_mode: 'night' });
  await page.getByText('营业时间').tap();
  await expect(page.getByText('每天 9:00 开门')).toBeVisible();
  expect(await unreadable(page)).toEqual([]);
});
