import { expect, type Page, test } from '@playwright/test';

const field = (page: Page, label: string) =>
  page.locator(`[aria-label="${label}"]`).locator('input, textarea');
const log = (page: Page) => page.locator('[data-log] li');

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#fields');
  await expect(field(page, 'Search')).toBeVisible();
});

test('a field keeps the focus when a button is tapped', async ({ page }) => {
  const panel = page.getByText('panel that goes with the focus');
  await field(page, 'Search').tap();
  await panel.tap();
  await expect(log(page)).toHaveText(['panel taken']);
  await expect(field(page, 'Search')).toBeFocused();
  await page.getByText('Password').tap();
  await expect(panel).toBeHidden();
});

test('two fields can share one controller', async ({ page }) => {
  await field(page, 'Amount').fill('3x.5');
  await expect(field(page, 'Again')).toHaveValue('3.5');
  await page.getByText('set the amount').tap();
  await expect(field(page, 'Amount')).toHaveValue('99');
  await expect(log(page)).toHaveText(['amount: 3.5', 'amount: 99']);
});

test('characters that a field doesn’t accept are dropped, wherever the caret is', async ({ page }) => {
  const code = field(page, 'Code');
  await code.fill('1a2');
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.insertText('b34567');
  await expect(code).toHaveValue('1342');
  await page.keyboard.press('Delete');
  await page.keyboard.type('8');
  await expect(code).toHaveValue('1348');
});

test('text is not filtered while an input method is composing it', async ({ page }) => {
  const input = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    input.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });

  await field(page, 'Code').tap();
  await compose('ni');
  await expect(field(page, 'Code')).toHaveValue('ni');
  await input.send('Input.insertText', { text: '你5' });
  await expect(field(page, 'Code')).toHaveValue('5');

  const search = field(page, 'Search');
  await search.tap();
  await compose('hao');
  await search.dispatchEvent('keydown', { key: 'Enter', isComposing: true });
  await input.send('Input.insertText', { text: '好' });
  await search.press('Enter');
  await expect(log(page)).toHaveText(['search: 好']);
  await expect(search).not.toBeFocused();
});

test('a password can’t be copied or saved by the browser', async ({ page }) => {
  const password = field(page, 'Password');
  await password.fill('secret');
  await expect(password).toHaveAttribute('type', 'password');
  // This is the only value with which Chromium doesn't offer to save the password.
  await expect(password).toHaveAttribute('autocomplete', 'one-time-code');
  await page.keyboard.press('Control+A');
  await page.keyboard.press('Control+C');
  await field(page, 'Letter').focus();
  await page.keyboard.press('Control+V');
  await expect(field(page, 'Letter')).toHaveValue('');
});

test('a tap on a read-only field reaches its row', async ({ page }) => {
  await field(page, 'Search').tap();
  const box = (await field(page, 'Region').boundingBox())!;
  await page.touchscreen.tap(box.x + 20, box.y + 5);
  await expect(log(page)).toHaveText(['region row']);
  await expect(field(page, 'Region')).not.toBeFocused();
});
