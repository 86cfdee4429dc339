import { expect, type Page, test } from '@playwright/test';
import { TestHost } from './host';

/** The states that are still reachable: by a timer, a listener or a socket, once their views are gone. */
async function statesInMemory(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  // The query itself collects only what is surely garbage, and keeps a closed page now and then.
  await devtools.send('HeapProfiler.collectGarbage');
  const { result } = await devtools.send('Runtime.evaluate', { expression: 'stateClass.prototype' });
  const { objects } = await devtools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
  const names = await devtools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId!,
    // The classes' own prototypes are among them.
    functionDeclaration: `function () {
      return this.filter((state) => state.view).map((state) => state.constructor.name).sort();
    }`,
    returnByValue: true,
  });
  await devtools.detach();
  return names.result.value as string[];
}

test('a page that has been closed leaves nothing behind', async ({ page }) => {
  test.setTimeout(300_000);
  await new TestHost(page).open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
  const entries = page.locator('[data-page]');
  await entries.first().waitFor();
  const before = await statesInMemory(page);
  for (const name of await entries.evaluateAll((all) => all.map((entry) => entry.dataset.page!))) {
    await page.locator(`[data-page="${name}"]`).tap();
    await expect(page.locator('[data-route]')).not.toHaveCount(1);
    await page.waitForTimeout(400); // the page has asked for its content by now
    while ((await page.locator('[data-route]').count()) > 1) await page.goBack();
    await expect.poll(() => statesInMemory(page), `after "${name}"`).toEqual(before);
  }
});

test('nor does one that has changed something in the mall', async ({ page }) => {
  await new TestHost(page).open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
  const book = page.locator('[data-page="收货地址"]');
  await book.waitFor();
  const before = await statesInMemory(page);
  await book.tap();
  await page.getByText('删除').last().tap();
  await expect(page.locator('[data-address]')).toHaveCount(1);
  await page.goBack();
  // What was tapped last is remembered.
  await page.locator('[data-page="关于我们"]').tap();
  await page.goBack();
  await expect.poll(() => statesInMemory(page)).toEqual(before);
});
