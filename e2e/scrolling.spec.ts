import { expect, type Page, test } from '@playwright/test';
import { drag, flick, touch } from './gestures';

const offset = async (page: Page) => Number(await page.locator('[data-offset]').textContent());
const farthest = async (page: Page) =>
  ((await page.locator('[data-farthest]').textContent()) ?? '').split(' ').map(Number) as [number, number];

test.describe('a scrolling view', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('dev/showcase.html#scrollView');
    await page.locator('[data-row]').first().waitFor();
  });

  test('is pulled past both ends against a growing resistance, and springs back', async ({ page }) => {
    const finger = await touch(page, page.locator('[data-row]').nth(2));
    await finger.move(0, 110);
    const first = await offset(page);
    await finger.move(0, 100);
    const second = await offset(page);
    expect(first).toBeLessThan(-25);
    expect(second).toBeLessThan(first);
    expect(first - second).toBeLessThan(-first);
    await finger.move(0, -260);
    expect(await offset(page)).toBeGreaterThan(40);
    await finger.lift();

    await page.getByText('short').tap();
    await expect(page.locator('[data-row]')).toHaveCount(3);
    await drag(page, page.locator('[data-row]').last(), 0, -60);
    expect((await farthest(page))[1]).toBeGreaterThan(10);
    await expect(page.locator('[data-offset]')).toHaveText('0');
  });

  test('leaves a drag to the strip or the field that can use it', async ({ page }) => {
    await drag(page, page.locator('[data-tile]').nth(1), -120, -8);
    await expect(page.locator('[data-tile]').first()).not.toBeInViewport();
    await drag(page, page.locator('textarea'), 0, 60);
    await drag(page, page.locator('textarea'), 0, -60);
    expect(await page.locator('textarea').evaluate((field) => field.scrollTop)).toBeGreaterThan(20);
    expect(await farthest(page)).toEqual([0, 0]);
    expect(await offset(page)).toBe(0);
  });

  test('tells how it moves, also where everything fits, and passes on what lists inside tell', async ({
    page,
  }) => {
    const notices = page.locator('[data-notices]');
    await page.getByText('short').tap();
    await expect(page.locator('[data-row]')).toHaveCount(3);
    await page.getByText('forget').tap();
    const finger = await touch(page, page.locator('[data-row]').last());
    await finger.move(0, -60);
    await finger.move(0, 30);
    await finger.lift();
    await expect(notices).toHaveText('start user first+last, turn user first+last, end user first+last');
    await page.getByText('forget').tap();
    await drag(page, page.locator('[data-tile]').nth(1), -60, 0);
    await expect(notices).toHaveText('start user first, end user');
    await page.getByText('short').tap();
    await page.getByText('forget').tap();
    await page.getByText('jump').tap();
    await expect(notices).toHaveText('start page, end page');
  });

  test.describe('with movement', () => {
    test.use({ contextOptions: { reducedMotion: 'no-preference' } });

    test('swings past its end when it rolls against it; a page that moves it there does not', async ({
      page,
    }) => {
      await page.getByText('jump').tap();
      await page.getByText('glide').tap();
      await expect(page.locator('[data-offset]')).toHaveText('0');
      expect(await farthest(page)).toEqual([0, 0]);
      await flick(page, { x: 200, y: 800 }, 0, -500);
      await flick(page, { x: 200, y: 800 }, 0, -500);
      await flick(page, { x: 200, y: 800 }, 0, -500);
      await expect.poll(async () => (await farthest(page))[1]).toBeGreaterThan(10);
    });
  });

  test('the wheel pulls too', async ({ page }) => {
    await page.locator('[data-row]').nth(2).hover();
    await page.mouse.wheel(0, -100);
    await expect.poll(async () => (await farthest(page))[0]).toBeLessThan(-10);
    await expect(page.locator('[data-offset]')).toHaveText('0');
  });
});

test.describe('a paged list', () => {
  const asked = (page: Page) => page.locator('[data-asked]');
  const rowsPerPage = async (page: Page, rows: number) => {
    await page.locator('input').fill(String(rows));
    await page.locator('input').blur();
    await expect(asked(page)).toHaveText('1 1');
    await expect(page.getByText(/^row/)).toHaveCount(rows);
  };

  test.beforeEach(async ({ page }) => {
    await page.goto('dev/showcase.html#refreshList');
    await page.getByText('row 19').waitFor();
  });

  test('loads the next page when the user comes to its end, until there is no more', async ({ page }) => {
    for (const last of [39, 59]) {
      for (let step = 0; step < 4; step++) await drag(page, { x: 200, y: 800 }, 0, -600);
      await page.getByText(`row ${last}`).waitFor();
    }
    for (let step = 0; step < 4; step++) await drag(page, { x: 200, y: 800 }, 0, -600);
    await expect(asked(page)).toHaveText('1 2 3');
  });

  test('with its end in sight: 8 px beyond it load nothing, 40 px load once', async ({ page }) => {
    await rowsPerPage(page, 3);
    await drag(page, page.getByText('row 2'), 0, -8);
    await page.waitForTimeout(300);
    await expect(asked(page)).toHaveText('1 1');
    const finger = await touch(page, page.getByText('row 2'));
    await finger.move(0, -40);
    await page.getByText('row 5').waitFor();
    await finger.move(0, -40);
    await finger.lift();
    await page.waitForTimeout(300);
    await expect(asked(page)).toHaveText('1 1 2');
  });

  test('is loaded anew by a pull, also when it is empty', async ({ page }) => {
    await drag(page, page.getByText('row 3'), 0, 60);
    await expect(asked(page)).toHaveText('1');
    await rowsPerPage(page, 0);
    await drag(page, page.getByText('nothing here'), 0, 200);
    await expect(asked(page)).toHaveText('1 1 1');
    await expect(page.getByRole('progressbar')).toBeHidden();
  });
});
