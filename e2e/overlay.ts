import { expect, type Page } from '@playwright/test';

export const toast = (page: Page) => page.locator('[data-overlay=toast]');

/** Waits until neither a toast nor the loading layer covers the page. */
export const nothingCovers = (page: Page) => expect(page.locator('[data-overlay]')).toHaveCount(0);

/** Waits until a toast shows this text, and then until it has disappeared. */
export async function toastShown(page: Page, text: string | RegExp) {
  await expect(toast(page)).toHaveText(text);
  await nothingCovers(page);
}
