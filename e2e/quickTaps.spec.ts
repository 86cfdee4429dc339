import { expect, type Locator, type Page, test } from '@playwright/test';
import { drag } from './gestures';
import { openModule } from './host';

/** Taps these places `gap` ms apart, whatever is there by then. */
async function tapQuickly(places: Locator[], gap: number) {
  const points = [];
  for (const place of places) {
    const { x, y, width, height } = (await place.boundingBox())!;
    points.push([x + width / 2, y + height / 2] as const);
  }
  await places[0]!.page().evaluate(
    async ([points, gap]) => {
      const start = performance.now();
      for (const [place, [x, y]] of points.entries()) {
        const tap = new MouseEvent('click', {
          bubbles: true,
          cancelable: true,
          detail: 1,
          clientX: x,
          clientY: y,
        });
        // The time at which a finger would have touched the screen. A busy machine may dispatch the event later.
        Object.defineProperty(tap, 'timeStamp', { value: start + place * gap });
        document.elementFromPoint(x, y)!.dispatchEvent(tap);
        await new Promise((resolve) => setTimeout(resolve, gap));
      }
    },
    [points, gap] as const,
  );
}

const open = async (page: Page) => {
  await page.goto('dev/showcase.html#quickTaps');
  return {
    button: (name: string) => page.getByRole('button', { name, exact: true }),
    done: page.locator('[data-done]'),
  };
};

for (const delay of [0, 80, 3000]) {
  for (const gap of [150, 400]) {
    test(`two taps ${gap} ms apart count as one when the response takes ${delay} ms`, async ({ page }) => {
      const { button, done } = await open(page);
      await button(`${delay} ms`).tap();
      const twice = (place: Locator) => tapQuickly([place, place], gap);

      await twice(button('加入购物车'));
      await expect(done).toContainText('"added"');
      await page.getByRole('alert').waitFor();
      await page.getByRole('alert').waitFor({ state: 'hidden' });

      await twice(button('确认收货').first());
      await expect(button('确认收货')).toHaveCount(3);
      await twice(button('广东省'));
      await expect(button('广州市')).toBeVisible();
      await twice(button('去结算'));
      await expect(button('提交订单')).toBeVisible();
      await page.waitForTimeout(300);
      await page.goBack();
      await expect(done).toHaveText('{"added":1,"confirmed":1} typed:');
    });
  }
}

test('no quick tap on the number keys is lost', async ({ page }) => {
  const { button, done } = await open(page);
  await tapQuickly([...'3321465566661'].map(button), 60);
  await expect(done).toContainText('typed: 3321465566661');
});

test('a button that appears under the finger ignores taps until it can be read', async ({ page }) => {
  const { button, done } = await open(page);
  await button('80 ms').tap();
  const twice = (place: Locator) => tapQuickly([place, place], 700);
  await twice(button('确认收货').first());
  await twice(button('广东省'));
  await twice(button('去结算'));
  await expect(button('提交订单')).toBeVisible();
  await page.waitForTimeout(300);
  await page.goBack();
  await expect(done).toHaveText('{"confirmed":1} typed:');

  const next = button('确认收货').first();
  await next.tap();
  await expect(button('确认收货')).toHaveCount(2);
  await drag(page, next, 60, 0);
  await next.tap({ force: true });
  await expect(done).toContainText('"confirmed":3');
});

test('a tap in the same place counts again after 0.9 s', async ({ page }) => {
  const { button, done } = await open(page);
  await button('80 ms').tap();
  const twice = (place: Locator) => tapQuickly([place, place], 900);
  await twice(button('确认收货').first());
  await expect(done).toContainText('"confirmed":2');
  await twice(button('广东省'));
  await expect(done).toContainText('"district":1');
});

test('a double tap on a heart doesn’t remove the favourite again', async ({ page }) => {
  const { mall } = await openModule(page, {
    route: 'video_detail',
    token: 'demo',
    params: { video_id: '7' },
  });
  const heart = page.getByLabel(/^收藏/);
  await heart.waitFor();
  await tapQuickly([heart, heart], 700);
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  expect(await mall.calls('user/collect/delete')).toEqual([]);
});

test('a page that a tap has uncovered ignores taps until it can be seen', async ({ page }) => {
  await page.goto('dev/showcase.html#pageStack');
  const top = page.locator('[data-route]').last();
  await top.getByText('open', { exact: true }).tap();
  await expect(page.getByRole('heading', { name: 'page 2' })).toBeVisible();
  await page.waitForTimeout(500);
  await tapQuickly([top.getByText('close', { exact: true }), top.getByText('news')], 150);
  await expect(page.locator('[data-route]')).toHaveCount(1);
  await expect(page.getByText('heard: 0')).toBeVisible();
  await page.getByText('news').tap();
  await expect(page.getByText('heard: 1')).toBeVisible();
});

test('two quick taps on the back arrow go back twice', async ({ page }) => {
  await openModule(page, { route: 'history', token: 'demo' });
  await page.getByText('云南小粒咖啡豆').tap();
  await page.getByText('立即购买').tap();
  await expect(page.getByText('提交订单')).toBeVisible();
  await page.waitForTimeout(1000);
  const arrow = page.getByLabel('返回').last();
  await tapQuickly([arrow, arrow], 700);
  await expect(page.locator('[data-route]')).toHaveCount(1);
});

test('a page that has just opened can be swiped, but not tapped', async ({ page }) => {
  await openModule(page, { route: 'history', token: 'demo' });
  const row = (await page.getByText('云南小粒咖啡豆').boundingBox())!;
  const spot = { x: row.x + 20, y: row.y + 5 };
  await page.touchscreen.tap(spot.x, spot.y);
  await expect(page.getByText('立即购买')).toBeVisible();
  await drag(page, spot, 0, -80);
  const top = page.locator('[data-route]').last();
  expect(
    await top.evaluate((page) => Math.max(...[...page.querySelectorAll('*')].map((one) => one.scrollTop))),
  ).toBeGreaterThan(50);

  // The gallery handles touches itself, and a tap closes it. The second tap of a double tap must not.
  await drag(page, { x: 200, y: 300 }, 0, 200);
  await page.touchscreen.tap(200, 200);
  await page.waitForTimeout(200);
  await page.touchscreen.tap(200, 200);
  await page.waitForTimeout(600);
  await expect(page.locator('.pswp')).toBeVisible();
  await page.touchscreen.tap(200, 200);
  await expect(page.locator('.pswp')).toHaveCount(0);
});

test('only the pressed button fades, not the row around it', async ({ page }) => {
  await openModule(page, { route: 'cart', token: 'demo' });
  const line = page.locator('[data-line="901"]');
  await line.getByRole('button', { name: '+', exact: true }).hover();
  await page.mouse.down();
  await expect(line.getByRole('button', { name: '+', exact: true })).toHaveCSS('opacity', '0.7');
  await expect(line).toHaveCSS('opacity', '1');
});
