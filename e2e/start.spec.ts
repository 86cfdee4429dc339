import { expect, type Page, test } from '@playwright/test';
import { openModule } from './host';

/** Takes a screenshot with all icons, but without the loading layer, which appears later. */
async function picture(page: Page) {
  await page.waitForFunction(() => [...document.images].every((image) => image.complete));
  return page.screenshot({ animations: 'disabled', style: '[data-overlay] { display: none }' });
}

const launches = [
  { route: 'history' },
  { route: 'cart', skin_mode: 'night' },
  { route: 'submit_order', locale: { languageCode: 'en' } },
  { route: 'order_list', skin_mode: 'night', locale: { languageCode: 'en' } },
  { route: 'order_detail', native: { status_bar_height: 30 } },
  { route: 'main' },
  { route: 'home_ad_pop' },
  { route: 'nowhere' },
];

for (const launch of launches) {
  test(`${launch.route}: the prerendered page looks exactly like the real one`, async ({ page }) => {
    test.skip(process.env.JOURNEYS === 'dev', 'only a build draws it');
    // Holds back the module's code until the screenshot of the prerendered page has been taken.
    let run = () => {};
    const looked = new Promise<void>((resolve) => {
      run = resolve;
    });
    await page.route(/\/app\/.+\.js$/, async (route) => {
      await looked;
      await route.continue();
    });
    await page.route(/\/api\b/, () => {});
    const opened = openModule(page, { token: 'demo', ...launch });
    await expect(page.locator('#first-frame > div')).toBeVisible();
    const before = await picture(page);
    run();
    await opened;
    await expect(page.locator('#first-frame')).toHaveCount(0);
    expect((await picture(page)).equals(before)).toBe(true);
  });
}

test('the first page requests its data only once', async ({ page }) => {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await expect(page.locator('[data-goods]').first()).toBeVisible();
  expect(await host.mall.calls('goods/history')).toHaveLength(1);
});
