import { expect, type Page } from '@playwright/test';

export const toast = (page: Page) => page.locator('[data-overlay=toast]');

/** Neither a toast nor the loading layer is in the way of the next tap. */
export const nothingCovers = (page: Page) => expect(page.locator('[data-overlay]')).toHaveCount(0);

/** A toast says so, and goes. */
export async function told(page: Page, text: string | RegExp) {
  await expect(toast(page)).toHaveText(text);
  await nothingCovers(page);
}
