import { expect, type Locator, test } from '@playwright/test';
import { drag, flick, touch } from './gestures';

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#pickers');
  await expect(page.getByText('nothing yet')).toBeVisible();
});

const wheel = (place: Locator, column: number) => place.locator('[data-wheel]').nth(column);

test('a picker returns the item in the middle, even while its wheel is still rolling', async ({ page }) => {
  const told = page.locator('[data-told]');
  const picker = page.getByRole('dialog');
  await page.getByText('bank').tap();
  await picker.getByText('确定').tap();
  await expect(told).toHaveText('工商银行');
  await page.getByText('bank').tap();
  // Waits until the picker is on the screen, because a wheel can't be swiped before that.
  await picker.getByText('确定').tap({ trial: true });
  await flick(page, wheel(picker, 0), 0, -96);
  await expect.poll(() => wheel(picker, 0).evaluate((list) => list.scrollTop)).toBeGreaterThan(16);
  await picker.getByText('确定').tap();
  await expect(picker).toBeHidden();
  await expect(told).not.toHaveText('工商银行');
  await page.getByText('bank').tap();
  await picker.getByText('招商银行').tap();
  await picker.getByText('取消').tap();
  await expect(told).not.toHaveText('招商银行');
});

test('a date wheel rolls back from a day that doesn’t exist or is out of range', async ({ page }) => {
  const picker = page.getByRole('dialog');
  await page.getByText('birthday').tap();
  await drag(page, wheel(picker, 1), 0, -32);
  await expect(wheel(picker, 2).getByRole('option', { selected: true })).toHaveText('29日');
  await wheel(picker, 1)
    .getByText('8月')
    .evaluate((row) => row.scrollIntoView({ block: 'center' }));
  await expect(wheel(picker, 1).getByRole('option', { selected: true })).toHaveText('6月');
  await picker.getByText('确定').tap();
  await expect(page.locator('[data-told]')).toHaveText('2024-6-15');
});

test('a wheel rolls back only after the finger has been lifted', async ({ page }) => {
  const picker = page.getByRole('dialog');
  await page.getByText('birthday').tap();
  await drag(page, wheel(picker, 1), 0, -32);
  const day = wheel(picker, 2);
  await expect(day.getByRole('option', { selected: true })).toHaveText('29日');
  const finger = await touch(page, day);
  await finger.move(0, -74);
  // On a busy machine the wheel follows the finger with a delay.
  await page.waitForTimeout(200);
  const place = await day.evaluate((list) => list.scrollTop);
  expect(place).toBeGreaterThan(28 * 32);
  await page.waitForTimeout(400);
  expect(await day.evaluate((list) => list.scrollTop)).toBe(place);
  await finger.lift();
  await expect.poll(() => day.evaluate((list) => list.scrollTop)).toBe(28 * 32);
});

test('switches, wheels and segments can be used with the keyboard', async ({ page }) => {
  const told = page.locator('[data-told]');
  const { x, y } = (await page.getByRole('switch').boundingBox())!;
  await page.touchscreen.tap(x - 6, y - 6);
  await expect(told).toHaveText('on');
  await page.getByRole('switch').press('Enter');
  await expect(told).toHaveText('off');
  await page.getByRole('option', { selected: true }).first().press('ArrowDown');
  await expect(told).toHaveText('2025-1-31');
  await page.getByRole('radio', { checked: true }).press('ArrowRight');
  await page.keyboard.press('Enter');
  await expect(told).toHaveText('segment 2');
});

test('wheels on a page report every change', async ({ page }) => {
  await page.getByText('02', { exact: true }).first().tap();
  await expect(page.locator('[data-told]')).toHaveText('2024-2-29');
});

test('turning a wheel in a sheet doesn’t drag the sheet', async ({ page }) => {
  const sheet = page.getByRole('dialog');
  await page.getByText('days').tap();
  await drag(page, wheel(sheet, 0), 0, 64);
  await expect(page.locator('[data-told]')).toHaveText('2022-1-31');
  await drag(page, wheel(sheet, 1), 0, -64);
  await expect(page.locator('[data-told]')).toHaveText('2022-3-31');
  await drag(page, sheet.getByText('every day counts'), 0, 200);
  await expect(sheet).toBeHidden();
});

test('a bottom sheet closes only if it is pulled down far enough', async ({ page }) => {
  const sheet = page.getByRole('dialog');
  await page.getByText('sheet').tap();
  // The finger is on a list that is too short to scroll.
  await drag(page, sheet, 0, 40);
  await expect(sheet).toBeVisible();
  await drag(page, sheet, 0, 90);
  await expect(sheet).toBeHidden();
});

test.describe('with slow animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a sheet that is caught while it springs back follows the finger from there', async ({ page }) => {
    await page.getByText('sheet').tap();
    const text = page.getByText('pull me down');
    await expect(text).toBeInViewport({ ratio: 1 });
    const top = async () => (await text.boundingBox())!.y;
    const home = await top();
    await page.evaluate(() => {
      const { animate } = Element.prototype;
      Element.prototype.animate = function (frames) {
        return animate.call(this, frames, 60_000);
      };
    });
    await drag(page, text, 0, 60);
    const caught = await top();
    expect(caught).toBeGreaterThan(home + 30);
    const finger = await touch(page, text);
    await finger.move(0, -30);
    expect(await top()).toBeLessThan(caught - 10);
    expect(await top()).toBeGreaterThan(home);
  });
});

test('a panel opens over its button and closes with a tap outside', async ({ page }) => {
  const button = page.getByText('district');
  const panel = page.getByRole('dialog');
  await button.tap();
  const [place, anchor] = [await panel.boundingBox(), await button.boundingBox()];
  expect([place!.x, place!.y, place!.width]).toEqual([anchor!.x, anchor!.y, anchor!.width]);
  await page.waitForTimeout(300); // the panel ignores taps until it has been visible for a moment
  await page.touchscreen.tap(350, 700);
  await expect(panel).toBeHidden();
  await button.tap();
  await panel.getByText('建设银行').tap();
  await expect(page.locator('[data-told]')).toHaveText('建设银行');
});

test('a segment is selected only if the finger is lifted on it', async ({ page }) => {
  const [team, ranking] = [page.getByRole('radio').first(), page.getByRole('radio').last()];
  const ground = (segment: Locator) =>
    segment.evaluate((element) => getComputedStyle(element).backgroundColor);
  const chosen = await ground(team);
  await ranking.hover();
  await page.mouse.down();
  await expect.poll(() => ground(ranking)).toBe(chosen);
  await expect.poll(() => ground(team)).not.toBe(chosen);
  await page.mouse.move(200, 700);
  await page.mouse.up();
  await expect.poll(() => ground(team)).toBe(chosen);
  await expect(page.getByText('nothing yet')).toBeVisible();
  await ranking.tap();
  await expect(page.locator('[data-told]')).toHaveText('segment 2');
  await expect.poll(() => ground(ranking)).toBe(chosen);
});
