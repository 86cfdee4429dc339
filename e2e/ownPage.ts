import { expect, type Page } from '@playwright/test';
import { openModule } from './host';

export const user = (page: Page) => page.getByLabel('个人资料');
export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** The mall's answer to a request with an expired login. */
export const loginExpired = { code: 100, data: { msg: 'x-mavrin-authorization' } };

/** Fills in the fields with these placeholders. */
export async function fill(page: Page, texts: Record<string, string>) {
  for (const [hint, text] of Object.entries(texts)) {
    await page.getByPlaceholder(hint, { exact: true }).locator('visible=true').fill(text);
  }
}

export async function askForCode(page: Page) {
  await button(page, '获取验证码').tap();
  await expect(page.getByText(/^重新获取5\d$/).locator('visible=true')).toBeVisible();
}

/** Signs in on the login page. */
export async function signIn(page: Page, account = 'linxiaoman', password = 'abc12345') {
  await page.getByText('密码登录').first().tap();
  await fill(page, { 请输入账号: account, 请输入密码: password });
  await button(page, '登录').tap();
  await expect(page.getByPlaceholder('请输入账号')).toHaveCount(0);
}

export async function reopenOwnPage(page: Page) {
  await page.getByRole('tab', { name: '首页' }).tap();
  await page.getByRole('tab', { name: '我的' }).tap();
}

export async function openOwnPage(page: Page, token = 'demo') {
  const host = await openModule(page, { route: 'main', token });
  await reopenOwnPage(page);
  await expect(user(page)).toContainText(token ? '小满' : '点击登陆');
  return host;
}
