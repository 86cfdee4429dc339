import { expect, type Locator, type Page, test } from '@playwright/test';
import { drag } from './gestures';
import { openModule } from './host';

/** Taps these places `gap` ms apart, whatever lies there by then. */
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
        // As with a finger, the time is that of the touch, however late a busy machine hears of it.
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
    test(`two taps ${gap} ms apart do one thing when the answer takes ${delay} ms`, async ({ page }) => {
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

test('keys take taps as quickly as they come', async ({ page }) => {
  const { button, done } = await open(page);
  await tapQuickly([...'3321465566661'].map(button), 60);
  await expect(done).toContainText('typed: 3321465566661');
});

test('a button that comes under the finger waits until it can be read, but not for one who swipes first', async ({
  page,
}) => {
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

test('a second tap counts 0.9 s after the first one, even if an answer was needed in between', async ({
  page,
}) => {
  const { button, done } = await open(page);
  await button('80 ms').tap();
  const twice = (place: Locator) => tapQuickly([place, place], 900);
  await twice(button('确认收货').first());
  await expect(done).toContainText('"confirmed":2');
  await twice(button('广东省'));
  await expect(done).toContainText('"district":1');
});

test('two taps on a heart collect the goods, and don’t give them up again', async ({ page }) => {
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

test('what a tap has laid bare takes no other before anybody can have seen it', async ({ page }) => {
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

test('two quick taps on the arrow lead back twice', async ({ page }) => {
  await openModule(page, { route: 'history', token: 'demo' });
  await page.getByText('云南小粒咖啡豆').tap();
  await page.getByText('立即购买').tap();
  await expect(page.getByText('提交订单')).toBeVisible();
  await page.waitForTimeout(1000);
  const arrow = page.getByLabel('返回').last();
  await tapQuickly([arrow, arrow], 700);
  await expect(page.locator('[data-route]')).toHaveCount(1);
});

test('what a tap has brought takes no second one at once, but swipes', async ({ page }) => {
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

  // The gallery listens to fingers itself, and a tap closes it.
  await drag(page, { x: 200, y: 300 }, 0, 200);
  await page.touchscreen.tap(200, 200);
  await page.waitForTimeout(200);
  await page.touchscreen.tap(200, 200);
  await page.waitForTimeout(600);
  await expect(page.locator('.pswp')).toBeVisible();
  await page.touchscreen.tap(200, 200);
  await expect(page.locator('.pswp')).toHaveCount(0);
});

test('what is pressed pales, and the row around it does not', async ({ page }) => {
  await openModule(page, { route: 'cart', token: 'demo' });
  const line = page.locator('[data-line="901"]');
  await line.getByRole('button', { name: '+', exact: true }).hover();
  await page.mouse.down();
  await expect(line.getByRole('button', { name: '+', exact: true })).toHaveCSS('opacity', '0.7');
  await expect(line).toHaveCSS('opacity', '1');
});
