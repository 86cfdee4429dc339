import { expect, type Page, test } from '@playwright/test';
import { TestHost } from './host';
import { unreadable } from './readable';

/** Enlarges the texts, as Android does in web views if the shopper has chosen larger texts for the whole phone. */
const enlarge = (page: Page) =>
  page.addStyleTag({
    content: 'body { text-size-adjust: 130% !important; -webkit-text-size-adjust: 130% !important }',
  });

const cutOff = async (page: Page) => (await unreadable(page)).filter((fault) => fault.endsWith('cut off'));

/** Returns the texts that are wider or higher than their boxes. */
const overflowing = (page: Page) =>
  page.evaluate(() => {
    const found: string[] = [];
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const element = texts.currentNode.parentElement!;
      if (!texts.currentNode.textContent || !element.checkVisibility({ checkVisibilityCSS: true })) continue;
      if (element.matches('.sr-only')) continue;
      const range = document.createRange();
      range.selectNodeContents(texts.currentNode);
      const text = range.getBoundingClientRect();
      const box = element.getBoundingClientRect();
      const { textOverflow, webkitLineClamp, display } = getComputedStyle(element);
      if (textOverflow === 'ellipsis' || webkitLineClamp !== 'none' || display === 'inline') continue;
      if (text.right > box.right + 1 || text.left < box.left - 1 || text.bottom > box.bottom + 4)
        found.push(`"${texts.currentNode.textContent}" overflows`);
    }
    return found;
  });

test('texts enlarged to 130 % still fit on every page', async ({ page }) => {
  test.setTimeout(300_000);
  const host = new TestHost(page);
  const faults: Record<string, string[]> = {};
  for (const piece of ['kit', 'kitMedia']) {
    await page.goto(`dev/showcase.html#${piece}`);
    await page.reload();
    await page.locator('html[data-ready]').waitFor();
    await enlarge(page);
    faults[piece] = [...(await cutOff(page)), ...(await overflowing(page))];
  }
  await host.open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
  await page.reload();
  await expect(page.locator('[data-page]').first()).toBeVisible();
  await enlarge(page);
  const names = await page.locator('[data-page]').evaluateAll((rows) => rows.map((row) => row.dataset.page!));
  for (const name of names) {
    await page.locator(`[data-page="${name}"]`).tap();
    await expect(page.locator('[data-route]')).not.toHaveCount(1);
    await page.waitForTimeout(400); // by now the page has requested its content
    await expect(page.locator('.animate-spin:visible')).toHaveCount(0);
    faults[name] = [...(await cutOff(page)), ...(await overflowing(page))];
    while ((await page.locator('[data-route]').count()) > 1) await page.goBack();
  }
  expect(Object.entries(faults).filter(([, found]) => found.length)).toEqual([]);
});
