import { expect, test } from '@playwright/test';
import { drag } from './gestures';
import { TestHost } from './host';
import { unreadable } from './readable';

for (const piece of ['kit', 'kitMedia']) {
  test(`everything on the showcase page ${piece} is legible in both themes`, async ({ page }) => {
    await page.goto(`dev/showcase.html#${piece}`);
    await page.locator('html[data-ready]').waitFor();
    await page.waitForLoadState('networkidle');
    expect(await unreadable(page)).toEqual([]);
    await page.getByText('换肤').tap();
    await expect(page.locator('html')).toHaveAttribute('data-look', 'night');
    expect(await unreadable(page)).toEqual([]);
  });
}

test('an alert runs its action once, and only after the shopper confirms', async ({ page }) => {
  await page.goto('dev/showcase.html#kitMedia');
  const button = page.getByText('清空浏览记录');
  const dialog = page.getByRole('dialog');

  await button.tap();
  await dialog.getByText('关闭').tap();
  await expect(dialog).toHaveCount(0);

  await button.tap();
  await page.locator('[data-barrier]').tap({ position: { x: 20, y: 20 } });
  await expect(dialog).toHaveCount(0);
  await expect(button).toContainText('0 次');

  await button.tap();
  await dialog.getByText('确定').dblclick();
  await expect(dialog).toHaveCount(0);
  await expect(button).toContainText('1 次');
});

test('tapping or dragging the progress bar moves the video to that position', async ({ page }) => {
  await page.goto('dev/showcase.html#kitMedia');
  await page.getByLabel('全屏').tap();
  await page.getByRole('dialog').getByText('关闭').tap();
  await expect(page.getByText('00:30')).toBeVisible();
  const bar = page.getByRole('slider');
  await bar.tap();
  await expect(page.getByText('01:00')).toBeVisible();
  await bar.press('ArrowRight');
  await expect(page.getByText('01:05')).toBeVisible();

  const { x, y, width } = (await bar.boundingBox())!;
  await drag(page, { x: x + width / 4, y }, width / 2 + 1, 0);
  await expect(page.getByText('01:30')).toBeVisible();
  await drag(page, bar, width, 0);
  await expect(page.getByText('播放结束')).toBeVisible();
});

test('the number in a stepper stays within its limits', async ({ page }) => {
  await page.goto('dev/showcase.html#kit');
  const field = page.getByRole('textbox');
  const agree = async (number: string) => {
    await expect(field).toHaveValue(number);
    await expect(page.getByRole('status')).toHaveText(number);
  };
  await page.getByLabel('-').tap();
  await agree('1');
  await field.fill('');
  await expect(page.getByRole('status')).toHaveText('1');
  await field.fill('0');
  await agree('1');
  await field.fill('12');
  await page.getByLabel('+').tap();
  await page.getByLabel('+').tap();
  await agree('13');
  await page.getByLabel('-').tap();
  await agree('12');
});

test('a product can be shared through the app or by copying its link', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const host = new TestHost(page);
  await host.open({ route: '' }, 'dev/showcase.html#kitMedia');
  const choose = async (target: string) => {
    await page.getByText('分享').tap();
    await page.getByText(target).tap();
    await expect(page.getByText(target)).toHaveCount(0);
  };
  await choose('朋友圈');
  expect(host.called('WXCircle')).toMatchObject([
    {
      channel: 'com.zelvo.qorbix/share',
      argument: {
        shareTitle: '',
        shareContent: '护眼台灯',
        shareImage: '',
        shareUrl: 'https://mall.example/7',
      },
    },
  ]);
  await choose('复制链接');
  await expect(page.getByText('复制成功')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('https://mall.example/7');
});
