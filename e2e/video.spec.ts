import { expect, type Page, test } from '@playwright/test';
import { openModule } from './host';
import { nothingCovers } from './overlay';
import { signIn } from './ownPage';

const openVideo = (page: Page, token?: string) =>
  openModule(page, { route: 'video_detail', token, params: { video_id: '7' } });
const store = (page: Page) => page.getByText('远山户外');

test('a video waits for a tap if the browser doesn’t allow it to start by itself', async ({ page }) => {
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    let isTouched = false;
    addEventListener('touchstart', () => {
      isTouched = true;
    });
    HTMLMediaElement.prototype.play = function () {
      return isTouched ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'));
    };
  });
  const host = await openVideo(page, 'demo');
  const film = page.locator('video');
  await page.getByLabel('播放', { exact: true }).tap();
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0);
  await expect(page.getByLabel('暂停')).toHaveCount(0);

  await expect(store(page)).toBeVisible();
  await film.tap({ position: { x: 60, y: 300 } });
  await expect(store(page)).toBeHidden();
  await page.waitForTimeout(3500);
  await page.getByLabel('暂停').tap();
  await expect(page.getByLabel('播放', { exact: true })).toBeVisible();
  await expect(store(page)).toBeVisible({ timeout: 2500 });
  await expect(page.getByLabel('播放', { exact: true })).toHaveCount(0);

  await page.getByLabel('关闭').tap();
  await expect.poll(() => host.called('SystemNavigator.pop')).toHaveLength(1);
});

test('a guest who follows a store from its video signs in through the app first', async ({ page }) => {
  const host = await openVideo(page);
  const { mall } = host;
  host.answers.set('UserLoginPage', { token: 'demo', user_info: { id: 8801 } });
  await page.getByText('关注', { exact: true }).tap();
  await expect
    .poll(async () => (await mall.calls('video/detail')).map(({ body }) => body))
    .toEqual([
      { token: '', video_id: 7 },
      { token: 'demo', video_id: 7 },
    ]);
  expect(await mall.calls('seller/collect/create')).toEqual([]);
  await page.waitForTimeout(600);
  // The product can become a favourite while the request for the store is still running.
  await mall.plan('seller/collect/create', { delay: 2000 });
  await page.getByText('关注', { exact: true }).tap();
  await expect(page.locator('[data-overlay=loading]')).toBeVisible();
  const heart = page.getByLabel('收藏 268');
  await mall.plan('user/collect/create', { delay: 500 });
  await heart.tap({ force: true });
  await heart.tap({ force: true });
  await expect(page.getByText('已关注')).toBeVisible();
  await expect(page.getByLabel('收藏 269')).toHaveAttribute('aria-pressed', 'true');
  expect(await mall.calls('user/collect/create')).toHaveLength(1);

  await page.getByLabel('评论 36').tap();
  await expect(page.getByRole('tab', { name: '评价' })).toHaveAttribute('aria-selected', 'true');
  await page.getByText('已收藏').tap();
  await expect(page.getByText('收藏', { exact: true })).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('收藏 268')).toHaveAttribute('aria-pressed', 'false');

  // A later answer without a product doesn't remove the one on the page.
  await mall.plan('video/detail', { answer: { code: 0, data: { video_url: '', link_type: '' } } });
  const asked = (await mall.calls('video/detail')).length;
  await page.getByLabel('收藏 268').tap();
  await expect.poll(async () => (await mall.calls('video/detail')).length).toBe(asked + 1);
  await nothingCovers(page);
  await expect(store(page)).toBeVisible();
});

test('after signing in, a video’s page shows that the shopper follows the store', async ({ page }) => {
  const { mall } = await openVideo(page);
  await page.request.post(`${mall.api}seller/collect/create`, { data: { seller_id: 17 } });
  await page.getByText('周末说走就走').last().tap();
  await page.getByText('立即购买').tap();
  await signIn(page);
  await page.goBack();
  await expect(page.getByText('已关注')).toBeVisible();
});
