import { expect, type Page, test } from '@playwright/test';
import { drag, flick, touch } from './gestures';

const banner = (page: Page, index: number) => page.getByText(`banner ${index}`);

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test.beforeEach(async ({ page }) => {
  await page.clock.install({ time: 0 });
  await page.clock.pauseAt(1000);
  await page.goto('dev/showcase.html#carousel');
  await expect(banner(page, 0)).toBeInViewport();
});

test('a carousel moves on every four seconds', async ({ page }) => {
  await page.clock.runFor(3900);
  await expect(page.getByText('shown: 0')).toBeVisible();
  await page.clock.runFor(200);
  await expect(banner(page, 1)).toBeInViewport();
  await expect(page.getByText('headline 1')).toBeInViewport();

  await page.clock.runFor(3000);
  await flick(page, banner(page, 1), -250, 0);
  await expect(banner(page, 2)).toBeInViewport({ ratio: 1 });
  // The animation doesn't follow the stopped clock. The next four seconds begin when it ends.
  await expect.poll(() => page.evaluate(() => document.getAnimations().length)).toBe(0);
  await page.clock.runFor(3500);
  await expect(page.getByText('shown: 2')).toBeVisible();
  await page.clock.runFor(600);
  await expect(page.getByText('shown: 3')).toBeVisible();
});

test('a carousel doesn’t move by itself while it is touched or focused', async ({ page }) => {
  const finger = await touch(page, banner(page, 0));
  await page.clock.runFor(9000);
  await expect(page.getByText('shown: 0')).toBeVisible();
  await finger.lift();
  await page.clock.runFor(4100);
  await expect(page.getByText('shown: 1')).toBeVisible();

  await page.getByRole('tab', { selected: true }).focus();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('group', { name: '2 / 4' })).toBeFocused();
  await page.keyboard.press('ArrowRight');
  await expect(banner(page, 2)).toBeInViewport({ ratio: 1 });
  await page.clock.runFor(9000);
  await expect(page.getByText('shown: 2')).toBeVisible();
  await page.keyboard.press('Tab');

  await page.emulateMedia({ reducedMotion: 'reduce' });
  await expect(page.getByText('headline 1')).toBeInViewport();
  await page.clock.runFor(9000);
  await expect(page.getByText('shown: 2')).toBeVisible();
  await expect(page.getByText('headline 1')).not.toBeInViewport();
});

test('a carousel can be dragged endlessly in both directions', async ({ page }) => {
  // While the clock stands still, a drag would have no speed.
  await page.clock.resume();
  await drag(page, banner(page, 0), 100, 0);
  await expect(page.getByText('shown: 0')).toBeVisible();
  await drag(page, banner(page, 0), 220, 0);
  await expect(banner(page, 3)).toBeInViewport();
  await drag(page, banner(page, 3), -220, 0);
  await expect(banner(page, 0)).toBeInViewport();
});

test('a carousel starts again at the first item when its items change', async ({ page }) => {
  await page.clock.runFor(8100);
  await expect(banner(page, 2)).toBeInViewport();
  await page.getByText('1 items').tap();
  await expect(banner(page, 0)).toBeInViewport();
  await drag(page, banner(page, 0), -220, 0);
  await page.clock.runFor(8100);
  await expect(banner(page, 0)).toBeInViewport({ ratio: 1 });
  await page.getByText('0 items').tap();
  await expect(page.getByText(/banner/)).toHaveCount(0);
});
