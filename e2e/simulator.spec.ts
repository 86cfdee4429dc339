import { expect, test } from '@playwright/test';

test.use({ viewport: { width: 1440, height: 1000 }, isMobile: false });

test('the simulator opens a page as the app does and shows the calls that it makes', async ({ page }) => {
  await page.goto('dev/index.html');
  const phone = page.frameLocator('iframe');
  const calls = page.getByRole('list', { name: 'Calls' });

  await page.getByRole('button', { name: 'Privacy consent' }).click();
  await phone.getByText('不同意', { exact: true }).click();
  await expect(calls).toContainText('Exit');

  await page.getByRole('button', { name: 'English' }).click();
  await phone.getByText('Agree', { exact: true }).click();
  await expect(calls).toContainText('PrivacyAgree');

  for (let start = 1; start <= 2; start++) {
    await page
      .getByRole('textbox', { name: 'Launch text' })
      .fill('{"route":"nowhere","locale":{"languageCode":"en"}}');
    await page.getByRole('button', { name: 'Start with this' }).click();
    await expect(phone.getByText('Unknown Route').first()).toBeVisible();
    await page.getByRole('button', { name: 'Back key' }).click();
    await expect(page.getByText('The app took over after “SystemNavigator.pop”.')).toBeVisible();
  }
});
