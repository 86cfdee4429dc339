import { expect, type Locator, type Page, test } from '@playwright/test';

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
