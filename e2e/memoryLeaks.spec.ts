import { expect, type Page, test } from '@playwright/test';
import { TestHost } from './host';

/**
 * Returns the class names of all view states in memory. Once its view is gone, only a leftover timer, listener or
 * socket can still hold a state.
 */
async function statesInMemory(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  // Without this, the query below sometimes still finds the states of a page that has just been closed.
  await devtools.send('HeapProfiler.collectGarbage');
  const { result } = await devtools.send('Runtime.evaluate', { expression: 'stateClass.prototype' });
  const { objects } = await devtools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
  const names = await devtools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId!,
    // The query also returns the prototypes of the classes, which have no `view`.
    functionDeclaration: `function () {
      return this.filter((state) => state.view).map((state) => state.constructor.name).sort();
    }`,
    returnByValue: true,
  });
  await devtools.detach();
  return names.result.value as string[];
}

test('a closed page doesn’t stay in memory', async ({ page }) => {
  test.setTimeout(300_000);
  await new TestHost(page).open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
  const entries = page.locator('[data-page]');
  await entries.first().waitFor();
  const before = await statesInMemory(page);
  for (const name of await entries.evaluateAll((all) => all.map((entry) => entry.dataset.page!))) {
    await page.locator(`[data-page="${name}"]`).tap();
    await expect(page.locator('[data-route]')).not.toHaveCount(1);
    await page.waitForTimeout(400); // by now the page has requested its content
    while ((await page.locator('[data-route]').count()) > 1) await page.goBack();
    await expect.poll(() => statesInMemory(page), `after "${name}"`).toEqual(before);
  }
});

test('a closed page that has changed something in the mall doesn’t stay in memory', async ({ page }) => {
  await new TestHost(page).open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
  const book = page.locator('[data-page="收货地址"]');
  await book.waitFor();
  const before = await statesInMemory(page);
  await book.tap();
  await page.getByText('删除').last().tap();
  await expect(page.locator('[data-address]')).toHaveCount(1);
  await page.goBack();
  // The module remembers the element that was tapped last, so the closed page is released only after other taps.
  await page.locator('[data-page="关于我们"]').tap();
  await page.goBack();
  await expect.poll(() => statesInMemory(page)).toEqual(before);
});
