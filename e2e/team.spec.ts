import { expect, type Page, test } from '@playwright/test';
import { drag } from './gestures';
import { openModule, TestHost } from './host';
import { toast } from './overlay';

const members = (page: Page) => page.locator('[data-member]');

test('the members of a team load page by page', async ({ page }) => {
  const { mall } = await openModule(page, { route: 'my_team', token: 'demo', params: { recruit_count: 25 } });
  await expect(page.getByText('25', { exact: true })).toBeVisible();
  await expect(members(page).first()).toContainText('林小雨');
  for (const last of ['林小雨2', '周明3', '林小雨4']) {
    await expect(async () => {
      await drag(page, { x: 195, y: 750 }, 0, -500);
      await expect(page.getByText(last, { exact: true })).toBeAttached({ timeout: 1000 });
    }).toPass();
  }
  const pages = (await mall.calls('invite/team/list')).map(({ body }) => body.pagination.page);
  expect(pages).toEqual([1, 2, 3]);

  await members(page).last().getByText('已推荐').tap();
  await expect(page.getByRole('dialog')).toContainText('上个月预计收入');
  await page.getByRole('dialog').getByRole('button').tap();

  await page.getByText('排行榜').tap();
  await page.getByText('近七日拉新').tap();
  await expect(members(page).first()).toContainText('已推荐22人');
  const types = (await mall.calls('invite/team/rank')).map(({ body }) => body.type);
  expect(types).toEqual(['activation', 'recruit_7days']);
});

test('an invitation can be shared as a link or as a poster', async ({ page }) => {
  const host = new TestHost(page);
  const shared = () => host.called('Share').map(({ argument }) => argument);
  await host.mall.plan('invite/user', { delay: 2000 });
  await host.open({ route: '', token: 'demo' }, 'dev/showcase.html#pages');
  await page.getByText('邀请好友', { exact: true }).tap();
  // The shopper taps before the invitation has loaded.
  await page.getByText('分享链接').tap();
  await expect.poll(shared).toEqual([
    {
      webUrl: 'https://example.com/invite/XM8801',
      webContent: '邀请您注册澄岚消费通APP',
      webTitle: '澄岚消费通注册邀请',
      webImg: expect.stringContaining('/code/XM8801'),
    },
  ]);

  await page.getByText('分享海报').tap();
  const dialog = page.getByRole('dialog');
  // After a refusal the old poster stays, and the arrows continue from it.
  await host.mall.plan('user/promotion_poster', { fail: 'refused' });
  for (const arrow of ['下一张', '上一张']) {
    await dialog.getByRole('button', { name: arrow }).tap();
    await expect(page.locator('[data-overlay=loading]')).toHaveCount(0);
  }
  await expect(dialog.locator('img[src*="poster/3/"]')).toBeVisible();
  const asked = (await host.mall.calls('user/promotion_poster')).map(({ body }) => body.poster_id);
  expect(asked).toEqual([0, 1, 3]);

  // The old poster stays until the next one has loaded. Closing the dialog also removes the loading layer.
  const posters = dialog.locator('img[src*="poster/"]');
  await page.route(/poster\/2/, () => {});
  await dialog.getByRole('button', { name: '上一张' }).tap();
  const loading = page.locator('[data-overlay=loading]');
  await expect(loading).toBeVisible();
  await expect.poll(() => host.mall.calls('user/promotion_poster')).toHaveLength(4);
  await expect(posters).toHaveAttribute('src', /poster\/3/);
  await page.goBack();
  await expect(loading).toHaveCount(0);
  await page.getByText('分享海报').tap();

  await page.route(/poster\/3/, (route) => route.abort());
  await dialog.getByText('保存手机').tap();
  await expect(toast(page)).toHaveText('保存失败');
  await dialog.getByText('分享海报').tap();
  await expect.poll(() => shared().at(-1)?.webImg).toContain('poster/3/');
});
