/*
 * Checks pinching, double taps, dragging and keys in the gallery by measuring the rendered width
 * of a picture and reading the showcase's "page, taps" line. Widths are multiples of 390, the
 * width of the viewport in the Playwright configuration, so 390 is a picture that isn't zoomed.
 */
import { expect, type Page, test } from '@playwright/test';
import { drag, pinch } from './gestures';

const picture = (page: Page, name: string) => page.locator(`img[src*="${name}"]`);
/**
 * Gives 0 while the picture has no box, so that a poll goes on instead of failing.
 */
const width = async (page: Page, name = 'home') =>
  Math.round((await picture(page, name).boundingBox())?.width ?? 0);

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#zoomGallery');
  await expect.poll(() => width(page)).toBe(390);
});

test('a picture that is zoomed too far springs back', async ({ page }) => {
  // The fingers stay down until `lift`, so the width can be measured beyond the limit: between
  // 1170 and 1365 here, and 1170 after the release.
  const wide = await pinch(page, picture(page, 'home'), 100, 600);
  expect(await width(page)).toBeGreaterThan(390 * 3);
  expect(await width(page)).toBeLessThan(390 * 3.5);
  await wide.lift();
  await expect.poll(() => width(page)).toBe(390 * 3);
  // The same at the lower end: the picture shrinks to between 273 and 390, then returns to 390.
  const narrow = await pinch(page, picture(page, 'home'), 600, 60);
  expect(await width(page)).toBeLessThan(390);
  expect(await width(page)).toBeGreaterThan(390 * 0.7);
  await narrow.lift();
  await expect.poll(() => width(page)).toBe(390);
});

test('a zoomed picture is dragged to its edge before the page turns', async ({ page }) => {
  const point = { x: 195, y: 400 };
  // Two quick taps in the middle double the width to 780. They must not count as taps, hence "taps
  // 0" below.
  await page.touchscreen.tap(point.x, point.y);
  await page.touchscreen.tap(point.x, point.y);
  await expect.poll(() => width(page)).toBe(780);
  // The zoomed picture overhangs by 195 on either side. This drag of 250 uses that up and stops at
  // the edge; only the next one turns the page.
  await drag(page, point, -250, 0);
  await expect(page.getByText('page 0, taps 0')).toBeVisible();
  await drag(page, point, -250, 0);
  await expect(page.getByText('page 1, taps 0')).toBeVisible();
  await drag(page, point, 250, 0);
  await expect(page.getByText('page 0, taps 0')).toBeVisible();
  // Turning the page has also reset the zoom.
  await expect.poll(() => width(page)).toBe(390);
  await page.touchscreen.tap(point.x, point.y);
  await expect(page.getByText('page 0, taps 1')).toBeVisible();
});

test('the gallery can be used with the keyboard', async ({ page }) => {
  await page.keyboard.press('ArrowRight');
  await expect(page.getByText('page 1, taps 0')).toBeVisible();
  await page.getByRole('button', { name: 'next' }).press('Enter');
  await expect(page.getByText('page 2, taps 0')).toBeVisible();
  // The whole picture must be in view, not just a part of it during a page turn.
  await expect(picture(page, 'icon_no_data')).toBeInViewport({ ratio: 1 });
  // Escape has the same effect as a single tap on the picture.
  await page.keyboard.press('Escape');
  await expect(page.getByText('page 2, taps 1')).toBeVisible();
});
