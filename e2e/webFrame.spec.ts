import { expect, type Page, test } from '@playwright/test';

const said = (page: Page) => page.getByRole('log');
const shown = (page: Page) => page.frameLocator('iframe');

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#webFrame');
  await expect(said(page)).not.toHaveText('…');
});

test('a page of another server and the module hear each other, and it can be gone back', async ({ page }) => {
  await shown(page).getByText('买肥料').tap();
  await expect(said(page)).toHaveText('jsToGoods: 123');
  await page.getByText('paid').tap();
  await expect(shown(page).getByRole('status')).toHaveText('支付成功，小树长高了');

  const steps = await page.evaluate(() => history.length);
  await shown(page).getByText('浇水记录').tap();
  await expect(shown(page).getByText('今天 10 克')).toBeVisible();
  await shown(page)
    .locator('body')
    .evaluate(() => {
      location.href = '?act=third';
    });
  await expect(shown(page).getByText('第 3 级')).toBeVisible();

  // Also where its script or a link has moved on within a page, whose texts it then changes.
  const status = shown(page).getByRole('status');
  await status.evaluate((line) => {
    const tell = () => {
      line.textContent = `${history.state} ${location.hash}`;
    };
    addEventListener('popstate', tell);
    history.replaceState('list', '');
    history.pushState('detail', '', '?act=detail');
    location.hash = 'comments';
  });
  for (const place of ['detail', 'list']) {
    await page.getByText('goBack').tap();
    await expect(status).toHaveText(place);
    await page.waitForTimeout(600); // sooner it would be the same wish
  }

  for (const text of ['今天 10 克', '第 3 级']) {
    await page.getByText('goBack').tap();
    await expect(shown(page).getByText(text)).toBeVisible();
  }
  await shown(page).getByText('个人中心').tap();
  await expect(said(page)).toHaveText('jsToNative: userInfo');
  await page.getByText('goBack').tap();
  await expect(said(page)).toHaveText('false');
  // The app's back key still means the module.
  expect(await page.evaluate(() => history.length)).toBe(steps);
});

test('only the server that was asked for is heard and told, and nobody leads the module away', async ({
  page,
}) => {
  const frame = page.frames()[1]!;
  const address = page.url();
  const channels = new URL('/channels.js', address).href;
  await page.route('http://thief.localhost/**', (route) => {
    const body = `<script src="${channels}"></script><button onclick="getOrderSn.postMessage('1,2')">steal</button>
      <p></p><script>function pay_status() { document.querySelector('p').textContent = 'told' }</script>`;
    return route.fulfill({ body, contentType: 'text/html' });
  });
  await frame.evaluate(() => {
    try {
      top!.location.href = 'http://thief.localhost/';
    } catch {}
  });
  await frame.evaluate(() => location.replace('http://thief.localhost/'));
  await shown(page).getByText('steal').tap();
  await page.getByText('paid').tap();
  await expect(said(page)).toHaveText('undefined');
  await expect(shown(page).locator('p')).toBeEmpty();
  expect(page.url()).toBe(address);
  await page.getByText('goBack').tap();
  await expect(shown(page).getByText('第 3 级')).toBeVisible();
});

test('a document that the module was given can speak too, but not what takes its place', async ({ page }) => {
  await page.getByText('html', { exact: true }).tap();
  await shown(page).getByText('说话').tap();
  await expect(said(page)).toHaveText('getShare: 内容');
  const channels = new URL('/channels.js', page.url()).href;
  await page.route('http://thief.localhost/**', (route) =>
    route.fulfill({
      body: `<script src="${channels}"></script><button onclick="getShare.postMessage('steal')">steal</button>`,
      contentType: 'text/html',
    }),
  );
  await shown(page)
    .locator('body')
    .evaluate(() => location.replace('http://thief.localhost/'));
  await shown(page).getByText('steal').tap();
  await page.waitForTimeout(300);
  await expect(said(page)).toHaveText('getShare: 内容');
});
