import { expect, type Page, test } from '@playwright/test';
import { openModule } from './host';

/** With its icons, and without the loading layer, which comes later. */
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
  test(`${launch.route}: the frame that is there before the module runs is the page's own`, async ({
    page,
  }) => {
    test.skip(process.env.JOURNEYS === 'dev', 'only a build draws it');
    // The module's script waits until the first frame has been looked at.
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

test('the first page asks for its data once, though it does so before it is drawn', async ({ page }) => {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  await expect(page.locator('[data-goods]').first()).toBeVisible();
  expect(await host.mall.calls('goods/history')).toHaveLength(1);
});
