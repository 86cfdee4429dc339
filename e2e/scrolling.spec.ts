import { expect, type Page, test } from '@playwright/test';
import { drag, flick, scrollBeyondEnd, touch } from './gestures';

const offset = async (page: Page) => Number(await page.locator('[data-offset]').textContent());
const farthest = async (page: Page) =>
  ((await page.locator('[data-farthest]').textContent()) ?? '').split(' ').map(Number) as [number, number];

test.describe('scrolling views', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('dev/showcase.html#scrollView');
    await page.locator('[data-row]').first().waitFor();
  });

  test('a list that is pulled past its end springs back', async ({ page }) => {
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
    // Pauses before lifting the finger: while a list is still rolling, the next tap would only stop it.
    await page.waitForTimeout(100);
    await finger.lift();

    await page.getByText('short').tap();
    await expect(page.locator('[data-row]')).toHaveCount(3);
    await drag(page, page.locator('[data-row]').last(), 0, -60);
    expect((await farthest(page))[1]).toBeGreaterThan(10);
    await expect(page.locator('[data-offset]')).toHaveText('0');
  });

  test('a drag on a strip or a text field scrolls that instead of the list', async ({ page }) => {
    await drag(page, page.locator('[data-tile]').nth(1), -120, -8);
    await expect(page.locator('[data-tile]').first()).not.toBeInViewport();
    await drag(page, page.locator('textarea'), 0, 60);
    await drag(page, page.locator('textarea'), 0, -60);
    expect(await page.locator('textarea').evaluate((field) => field.scrollTop)).toBeGreaterThan(20);
    expect(await farthest(page)).toEqual([0, 0]);
    expect(await offset(page)).toBe(0);
  });

  test('a view reports how it is scrolled, even if all its content fits', async ({ page }) => {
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

  test.describe('with animations', () => {
    test.use({ contextOptions: { reducedMotion: 'no-preference' } });

    test('a list that rolls against its end swings past it', async ({ page }) => {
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

  test('the mouse wheel can pull a list past its end, too', async ({ page }) => {
    await page.locator('[data-row]').nth(2).hover();
    await page.mouse.wheel(0, -100);
    await expect.poll(async () => (await farthest(page))[0]).toBeLessThan(-10);
    await expect(page.locator('[data-offset]')).toHaveText('0');
  });
});

test.describe('paged lists', () => {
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

  test('the next page loads when the shopper reaches the end of the list', async ({ page }) => {
    for (const last of [39, 59]) {
      for (let step = 0; step < 4; step++) await drag(page, { x: 200, y: 800 }, 0, -600);
      await page.getByText(`row ${last}`).waitFor();
    }
    for (let step = 0; step < 4; step++) await drag(page, { x: 200, y: 800 }, 0, -600);
    await expect(asked(page)).toHaveText('1 2 3');
  });

  test('a short list loads its next page only after a real pull', async ({ page }) => {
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

  test('rows that arrive while the list is pulled past its end fill the gap', async ({ page }) => {
    const row = page.getByText('row 19');
    await row.scrollIntoViewIfNeeded();
    const top = async () => (await row.boundingBox())!.y;
    const finger = await touch(page, { x: 200, y: 700 });
    await finger.move(0, -100);
    await expect(page.getByText('row 20')).toBeInViewport();
    const before = await top();
    await finger.move(0, -100);
    await expect.poll(top).toBeCloseTo(before - 100, -1);
    await finger.lift();
  });

  test('a pull reloads a list even if it is empty', async ({ page }) => {
    await drag(page, page.getByText('row 3'), 0, 60);
    await expect(asked(page)).toHaveText('1');
    await rowsPerPage(page, 0);
    await drag(page, page.getByText('nothing here'), 0, 200);
    await expect(asked(page)).toHaveText('1 1 1');
    await expect(page.getByRole('progressbar')).toBeHidden();
  });
});

test.describe('headers and footers of lists', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('dev/showcase.html#refreshLooks');
    await page.getByText('row 3').waitFor();
  });

  test('a refresh starts only if the header is pulled out far enough', async ({ page }) => {
    const calls = page.locator('[data-calls]');
    const finger = await touch(page, page.getByText('row 3'));
    await finger.move(0, 100);
    await expect(page.getByText('pull down')).toBeVisible();
    await finger.lift();
    await expect(page.getByText('pull down')).toBeHidden();
    await expect(calls).toBeEmpty();

    const further = await touch(page, page.getByText('row 3'));
    await further.move(0, 200);
    await expect(page.getByText('let go')).toBeVisible();
    await further.lift();
    await expect(page.getByText('refreshing')).toBeVisible();
    await expect(page.getByText('refreshed')).toBeVisible();
    await expect(page.getByText('refreshed')).toBeHidden();
    await drag(page, page.getByText('row 10'), 0, -150);
    await page.getByText('refresh', { exact: true }).first().tap();
    await expect(page.getByText('refreshing')).toBeInViewport();
    await expect(calls).toHaveText('refresh refresh');
  });

  test('rows don’t move under a resting finger when the header closes', async ({ page }) => {
    await drag(page, page.getByText('row 3'), 0, 200);
    await expect(page.getByText('refreshing')).toBeVisible();
    await page.waitForTimeout(300);
    const top = async () => Math.round((await page.getByText('row 5').boundingBox())!.y);
    const before = await top();
    const finger = await touch(page, page.getByText('row 5'));
    await page.getByText('refreshed').waitFor();
    await page.waitForTimeout(1000);
    expect(await top()).toBe(before);
    await finger.lift();
    await expect.poll(top).toBeLessThan(before - 30);
  });

  test('a footer loads nothing after the last page', async ({ page }) => {
    const calls = page.locator('[data-calls]');
    await page.getByText('no more').first().tap();
    await drag(page, { x: 200, y: 800 }, 0, -500);
    await drag(page, { x: 200, y: 800 }, 0, -100);
    await expect(page.getByText('no more').last()).toBeInViewport();
    await expect(calls).toBeEmpty();
    await page.getByText('reset').tap();
    await drag(page, { x: 200, y: 800 }, 0, -100);
    await expect(calls).toHaveText('load');

    await expect(page.getByText('pull up')).toBeInViewport();
    await page.getByText('own footer').tap();
    await drag(page, { x: 200, y: 800 }, 0, -100);
    await expect(calls).toHaveText('load');
    await drag(page, { x: 200, y: 800 }, 0, -250);
    await expect(page.getByText('busy near')).toBeVisible();
    await expect(calls).toHaveText('load load');
    await expect(page.getByText('finished near')).toBeVisible();
  });
});

test('a floating header returns as soon as the shopper scrolls up', async ({ page }) => {
  await page.goto('dev/showcase.html#floatingHead');
  const head = page.getByText('head', { exact: true });
  const strip = page.getByText('strip');
  await drag(page, page.getByText('row 9', { exact: true }), 0, -400);
  await expect(head).not.toBeInViewport();
  expect((await strip.boundingBox())!.y).toBe(0);
  await drag(page, { x: 200, y: 400 }, 0, 80);
  const shown = (await strip.boundingBox())!.y;
  expect(shown).toBeGreaterThan(40);
  expect(shown).toBeLessThan(100);
  await drag(page, { x: 200, y: 400 }, 0, 120);
  await expect(head).toBeInViewport({ ratio: 1 });
  expect((await strip.boundingBox())!.y).toBe(160);

  // Of a thousand rows, only those near the screen have been built.
  expect(await page.getByText(/^row/).count()).toBeLessThan(100);
  for (let step = 0; step < 5; step++) await drag(page, { x: 200, y: 800 }, 0, -750);
  await expect(page.getByText('row 70')).toBeAttached();
});

for (const [piece, text] of Object.entries({ parallaxHead: '商品', floatingHead: 'strip' })) {
  test(`pinned content stays in place while a list is pulled past its end: ${piece}`, async ({ page }) => {
    await page.goto(`dev/showcase.html#${piece}`);
    await scrollBeyondEnd(page, page.getByText(/^row/).first());
    const top = async () => Math.round((await page.getByText(text).boundingBox())!.y);
    const rest = await top();
    const finger = await touch(page, { x: 200, y: 700 });
    await finger.move(0, -300);
    expect(await top()).toBe(rest);
    await finger.lift();
  });
}

test('a list of 500 rows contains only those near the screen', async ({ page }) => {
  await page.goto('dev/showcase.html#longList');
  const row = (number: number) => page.locator(`[data-row="${number}"]`);
  const top = async (number: number) => Math.round((await row(number).boundingBox())!.y);
  const elements = () => page.locator('*').count();
  await row(0).waitFor();
  const before = await elements();

  await page.getByText('middle').tap();
  await expect(row(250)).toBeVisible();
  expect(await elements()).toBeLessThan(before + 60);
  // The rows follow the finger, even those that have to be built first.
  const strip = page.locator('[data-row]:below([data-strip])').first();
  const seen = Number(await strip.getAttribute('data-row'));
  const finger = await touch(page, { x: 200, y: 350 });
  await finger.move(0, 50);
  await page.waitForTimeout(100);
  const from = await top(seen);
  await finger.move(0, 400);
  await page.waitForTimeout(100);
  // On a busy machine, the browser itself is sometimes off by about 10 px.
  expect(Math.abs((await top(seen)) - from - 400)).toBeLessThan(20);
  await finger.lift();

  const start = await top(seen);
  for (const change of ['remove row 3', 'grow head']) {
    await page.getByText(change).tap();
    await page.waitForTimeout(100);
    expect(await top(seen)).toBe(start);
  }
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(row(seen - 2)).toBeInViewport();
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(row(seen - 2)).toBeInViewport();

  await page.getByText('top').tap();
  await expect(row(0)).toBeInViewport();
  expect(await top(0)).toBeLessThan(400);
  await expect(row(3)).toHaveCount(0);
  await expect(row(4)).toBeInViewport();
});

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a page’s header scrolls away more slowly than the rows', async ({ page }) => {
    await page.goto('dev/showcase.html#parallaxHead');
    const top = async (text: string) => (await page.getByText(text).boundingBox())!.y;
    const [head, row] = [await top('first line'), await top('row 0')];
    await drag(page, { x: 200, y: 700 }, 0, -200);
    const way = row - (await top('row 0'));
    expect(way).toBeGreaterThan(150);
    expect(head - (await top('first line'))).toBeCloseTo(way / 4, -0.5);
    await drag(page, { x: 200, y: 700 }, 0, -400);
    await expect(page.getByText('last line')).not.toBeInViewport();
    expect(await top('商品')).toBeLessThan(100);
  });
});
