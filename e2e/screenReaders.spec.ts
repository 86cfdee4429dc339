import { expect, type Page, test } from '@playwright/test';
import { TestHost } from './host';
import { unreachable } from './readable';

/** The faults found for screen readers, by page. */
class Faults {
  private found: Record<string, string[]> = {};

  constructor(private page: Page) {}

  async look(name: string) {
    const faults = await unreachable(this.page);
    if (faults.length) this.found[name] = [...new Set(faults)];
  }

  expectNone() {
    expect(this.found).toEqual({});
  }
}

test.setTimeout(300_000);

test('a screen reader can reach and name every control of the showcase', async ({ page }) => {
  const faults = new Faults(page);
  await page.goto('dev/showcase.html');
  const pieces = page.locator('[data-piece]');
  await pieces.first().waitFor();
  for (const piece of await pieces.allTextContents()) {
    await page.goto('about:blank');
    await page.goto(`dev/showcase.html#${piece}`);
    await page.locator('html[data-ready]').waitFor();
    await page.waitForTimeout(300);
    await faults.look(piece);
  }
  faults.expectNone();
});

test('a screen reader can reach and name every control of the pages', async ({ page }) => {
  const faults = new Faults(page);
  await new TestHost(page).open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
  const entries = page.locator('[data-page]');
  await entries.first().waitFor();
  for (const name of await entries.evaluateAll((all) => all.map((entry) => entry.dataset.page!))) {
    await page.locator(`[data-page="${name}"]`).tap();
    await expect(page.locator('[data-route]')).not.toHaveCount(1);
    await page.waitForTimeout(800); // by now its content has loaded
    await faults.look(name);
    while ((await page.locator('[data-route]').count()) > 1) await page.goBack();
  }
  faults.expectNone();
});
