import { expect, type Locator, type Page, test } from '@playwright/test';
import { openModule, openPage } from './host';

test('the keyboard doesn’t cover the field that is being filled in', async ({ page }) => {
  await page.goto('dev/showcase.html#keyboard');
  const field = page.getByPlaceholder('field 14');
  await field.tap();
  // Some web views make the whole page shorter when the keyboard opens.
  await page.setViewportSize({ width: 390, height: 500 });
  await expect(page.getByText('keyboard: 344')).toBeVisible();
  expect((await page.locator('#app').boundingBox())!.height).toBe(844);
  await expect(field).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(page.getByText('keyboard: 0')).toBeVisible();
  await expect(page.getByText('bottom of the page')).toBeInViewport({ ratio: 1 });
});

test('the page stays on the screen when an iPhone moves it up for the keyboard', async ({ page }) => {
  await page.addInitScript(() => {
    const viewport = Object.assign(new EventTarget(), { height: 844, offsetTop: 0, scale: 1 });
    Object.defineProperty(window, 'visualViewport', { value: viewport });
  });
  await openModule(page, { route: 'feed_back', token: 'demo' });
  await page.getByRole('textbox').last().tap();
  await page.evaluate(() => {
    Object.assign(visualViewport!, { height: 500, offsetTop: 200 });
    visualViewport!.dispatchEvent(new Event('scroll'));
  });
  const top = async (element: Locator) => (await element.boundingBox())!.y;
  await expect.poll(() => top(page.getByLabel('返回'))).toBeGreaterThanOrEqual(200);
  await expect.poll(() => top(page.getByRole('textbox').last())).toBeLessThan(700);
});

// iPhones open the keyboard only if the field gets the focus while the browser is still handling the tap.
for (const [name, button, openFirst] of [
  ['orders', '搜索订单', (page: Page) => openModule(page, { route: 'order_list', token: 'demo' })],
  ['products, from the categories', '搜索商品', (page: Page) => openPage(page, '全部分类')],
  ['products, from the mall', '搜索商品', (page: Page) => openTab(page, '购物')],
  ['nearby stores', '搜索美食或店铺', (page: Page) => openTab(page, '生活')],
] as const)
  test(`the keyboard opens together with the search for ${name}`, async ({ page }) => {
    await page.addInitScript(() => {
      const { focus } = HTMLElement.prototype;
      HTMLElement.prototype.focus = function (...options) {
        this.dataset.focusedDuring = window.event?.type;
        focus.apply(this, options);
      };
    });
    await openFirst(page);
    await page.waitForTimeout(2000);
    await page.getByText(button).or(page.getByLabel(button)).last().tap();
    await expect(page.locator('input:focus')).toHaveAttribute('data-focused-during', 'click');
  });

async function openTab(page: Page, name: string) {
  await openModule(page, { route: 'main', token: 'demo' });
  await page.getByText(name, { exact: true }).tap();
}
