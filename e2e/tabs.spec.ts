import { expect, type Page, test } from '@playwright/test';
import { drag, flick, touch } from './gestures';
import { openModule } from './host';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const panel = (page: Page, index: number) => page.locator(`[data-page="${index}"]`);
const log = (page: Page) => page.locator('[data-log]');

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test.beforeEach(async ({ page }) => {
    await page.goto('dev/showcase.html#tabs');
    await expect(panel(page, 0)).toBeInViewport();
  });

  test('a jump to another tab doesn’t build the pages in between', async ({ page }) => {
    await page.getByText('to 3').tap();
    await expect(log(page)).toHaveText('built 0, 3 changing, built 3, 3 settled');
    await expect(panel(page, 3)).toBeInViewport({ ratio: 1 });
    await expect(panel(page, 0)).toBeHidden();
    await expect(tab(page, '待收货')).toHaveAttribute('aria-selected', 'true');
    await tab(page, '退款/售后').tap();
    await expect(tab(page, '退款/售后')).toBeInViewport({ ratio: 0.95 });
  });

  test('a sideways swipe changes the tab, and scrolling doesn’t', async ({ page }) => {
    await flick(page, panel(page, 0), 20, -200);
    await expect.poll(() => panel(page, 0).evaluate((list) => list.scrollTop)).toBeGreaterThan(100);
    await flick(page, panel(page, 0), -250, 40);
    await expect(panel(page, 1)).toBeInViewport({ ratio: 1 });
    await expect(log(page)).toHaveText('built 0, built 1, 1 changing, 1 settled');
    await drag(page, panel(page, 1), 250, 0);
    await expect(panel(page, 0)).toBeInViewport({ ratio: 1 });
    expect(await panel(page, 0).evaluate((list) => list.scrollTop)).toBeGreaterThan(100);
  });

  test('swiping a carousel inside a page doesn’t change the tab', async ({ page }) => {
    await tab(page, '待发货').tap();
    await expect(log(page)).toContainText('2 settled');
    await flick(page, page.getByText('inner 0'), -250, 0);
    await expect(page.getByText('inner 1')).toBeInViewport({ ratio: 1 });
    await tab(page, '待收货').tap();
    await expect(log(page)).toContainText('3 settled');
    const strip = page.locator('[data-sideways]');
    await drag(page, strip, -150, 0);
    expect(await strip.evaluate((list) => list.scrollLeft)).toBeGreaterThan(100);
    await expect(tab(page, '待收货')).toHaveAttribute('aria-selected', 'true');
  });
});

test('a list doesn’t scroll during a swipe to another tab', async ({ page }) => {
  await page.addInitScript(() => {
    CSS.supports = () => true;
  });
  await page.goto('dev/showcase.html#tabs');
  await expect(panel(page, 0)).toBeInViewport();
  const finger = await touch(page, panel(page, 0));
  await finger.move(-60, 0);
  await expect(panel(page, 0)).toHaveCSS('overflow-y', 'hidden');
  await finger.move(0, -100);
  await finger.lift();
  await expect(panel(page, 0)).toHaveCSS('overflow-y', 'auto');
  expect(await panel(page, 0).evaluate((list) => list.scrollTop)).toBe(0);
});

test('pages that are locked against swipes can still be changed with the tabs', async ({ page }) => {
  await page.goto('dev/showcase.html#tabs');
  await tab(page, '全部').tap();
  await expect(log(page)).toHaveText('built 0, tap 0');
  await page.getByText('lock').tap();
  await flick(page, panel(page, 0), -200, 0);
  await tab(page, '待付款').tap();
  await expect(log(page)).toHaveText('built 0, tap 0, 1 changing, tap 1, built 1, 1 settled');
});

test('replacing the tabs selects the first of the new ones', async ({ page }) => {
  await page.goto('dev/showcase.html#tabs');
  await tab(page, '退款/售后').tap();
  await page.getByText('two tabs').tap();
  await expect(page.getByRole('tab')).toHaveText(['已完成', '退款/售后']);
  await expect(tab(page, '已完成')).toHaveAttribute('aria-selected', 'true');
  await tab(page, '已完成').focus();
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Enter');
  await expect(panel(page, 1)).toBeInViewport({ ratio: 1 });
  await expect(log(page)).toContainText('built 1, 1 settled');
  await expect(tab(page, '退款/售后')).toHaveAttribute('aria-selected', 'true');
});

test('a page that is not kept is built again when its tab is selected', async ({ page }) => {
  await page.goto('dev/showcase.html#tabs');
  await page.getByText('tear down').tap();
  await tab(page, '待付款').tap();
  await expect(panel(page, 1)).toBeInViewport();
  await expect(panel(page, 0)).toHaveCount(0);
  await tab(page, '全部').tap();
  await expect(log(page)).toHaveText(/built 0.*built 0.*built 1.*built 0/);
});

test.describe('below another page', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('tabs stay usable, even if the browser has freed memory in the meantime', async ({ page }) => {
    await openModule(page, { route: 'main', token: 'demo' });
    await tab(page, '我的').tap();
    await page.getByText('关于我们').tap();
    await expect(tab(page, '首页')).toBeHidden();
    await page.requestGC();
    await page.goBack();
    await tab(page, '首页').tap();
    await expect(page.getByText('我的账户')).toBeVisible();
  });
});
