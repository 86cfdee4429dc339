import { expect, test } from '@playwright/test';
import { openModule, TestHost } from './host';

test('a voucher in the browsing history opens as a voucher, not as a product of the mall', async ({
  page,
}) => {
  const host = await openModule(page, { route: 'history', token: 'demo' });
  const goods = page.locator('[data-goods]');
  await expect(goods).toHaveCount(5);
  expect((await host.mall.calls('goods/history'))[0]?.body).toEqual({ size: 100, page: 1 });

  const list = [
    { goods_id: 123, goods_name: '咖啡豆', extension_code: '' },
    { goods_id: 7, goods_name: '理发券' },
  ];
  await host.mall.plan('goods/history', { answer: { code: 0, data: { list } } });
  await page.reload();
  await page.getByText('理发券').click();
  await expect(goods.first()).toBeHidden();
  // By now, the page for the mall's products would have sent its request.
  await page.waitForTimeout(500);
  expect(await host.mall.calls('goods/detail')).toEqual([]);

  await page.goBack();
  await page.getByText('咖啡豆').click();
  await expect.poll(() => host.mall.calls('goods/detail')).toMatchObject([{ body: { id: '123' } }]);
});

test('a history that couldn’t be loaded is not shown as empty', async ({ page }) => {
  const host = new TestHost(page);
  await host.mall.plan('goods/history', { fail: 'dropped' });
  await host.open({ route: 'history', token: 'demo' });
  await page.getByText('未获取到数据').tap();
  await expect(page.locator('[data-goods]')).toHaveCount(5);
  await host.mall.plan('goods/history', { answer: { code: 0, data: {} } });
  await page.reload();
  await expect(page.getByText('暂无浏览记录')).toBeVisible();
});
