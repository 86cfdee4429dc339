import { test as base } from '@playwright/test';
import { MallControl } from '../dev/mall/MallControl';

/** Playwright's `test` with a sample mall of its own: `test('…', async ({ page, mall }) => …)`. */
export const test = base.extend<{ mall: MallControl }>({
  mall: async ({ baseURL }, use, info) => use(new MallControl(baseURL!, `${info.testId}-${info.retry}`)),
});
