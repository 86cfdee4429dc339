/*
 * Drives the showcase page's frame from outside and from inside, and reads the outcome from the
 * module's log and from the framed page. The first test follows messages both ways and then steps
 * back through everything the frame has visited. The other two put a foreign page in the frame, or
 * a frame within the page, and check that what it posts never shows up in the log. Each test
 * starts once the log no longer shows its initial '…'.
 */
import { expect, type Page, test } from '@playwright/test';
import { TestHost } from './host';
import { thiefPage } from './thief';

const said = (page: Page) => page.getByRole('log');
const shown = (page: Page) => page.frameLocator('iframe');

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#webFrame');
  await expect(said(page)).not.toHaveText('…');
});

test('the module and a page in a frame can exchange messages', async ({ page }) => {
  await shown(page).getByText('买肥料').tap();
  await expect(said(page)).toHaveText('jsToGoods: 123');
  await page.getByText('paid').tap();
  await expect(shown(page).getByRole('status')).toHaveText('支付成功，小树长高了');

  // Counted before the frame moves anywhere, so that the comparison at the end covers each step
  // taken inside it.
  const steps = await page.evaluate(() => history.length);
  await shown(page).getByText('浇水记录').tap();
  await expect(shown(page).getByText('今天 10 克')).toBeVisible();
  await shown(page)
    .locator('body')
    .evaluate(() => {
      // A script sets the location here, whereas the step before was a tap, so both ways of
      // leaving a page are covered.
      location.href = '?act=third';
    });
  await expect(shown(page).getByText('第 3 级')).toBeVisible();

  // Going back also works within a page, if its script or a link has added steps to the history.
  const status = shown(page).getByRole('status');
  // Leaves two steps within the page: state 'list', then 'detail', then the hash '#comments'. Each
  // goBack should restore the state before it and fire popstate, upon which `tell` writes state
  // and hash. The first writes 'detail' with an empty hash, which also shows that '#comments' is
  // gone.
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
    await page.waitForTimeout(600); // a tap that follows sooner would count as part of a double tap
  }

  // With the steps inside the page used up, goBack returns to the earlier pages, latest first: the
  // watering record, then the page that the frame opened with.
  for (const text of ['今天 10 克', '第 3 级']) {
    await page.getByText('goBack').tap();
    await expect(shown(page).getByText(text)).toBeVisible();
  }
  await shown(page).getByText('个人中心').tap();
  await expect(said(page)).toHaveText('jsToNative: userInfo');
  // The frame is back at its first page, so there is nothing left to undo and the log shows
  // 'false'.
  await page.getByText('goBack').tap();
  await expect(said(page)).toHaveText('false');
  // None of this has added to the module's own history, so the app's back key still belongs to the module.
  expect(await page.evaluate(() => history.length)).toBe(steps);
});

test('only the server of the opened page can exchange messages with the module', async ({ page }) => {
  const address = page.url();
  // A frame inside the page, such as an advertisement, can't send messages.
  await shown(page)
    .locator('body')
    .evaluate((body) => {
      // The inner frame posts a port of its own straight to the top window, in the same form that
      // an embedded page uses, and then a message under a valid name.
      body.appendChild(document.createElement('iframe')).srcdoc = `<script>
        const { port1, port2 } = new MessageChannel();
        top.postMessage({ address: location.href }, '*', [port2]);
        port1.postMessage(['jsToGoods', 'stolen']);
      </script>`;
    });
  // The check below would pass at once, even before a message could arrive, so the test first
  // gives it time to do so.
  await page.waitForTimeout(300);
  await expect(said(page)).not.toContainText('stolen');

  // The page tries three things: to send a message, to lead the whole window away, and to be told
  // of a payment. `pay_status` would fill the empty paragraph, so an empty paragraph means that
  // the call didn't arrive.
  const thief = await thiefPage(
    new TestHost(page).mall,
    `<button onclick="getOrderSn.postMessage('stolen')">steal</button>
    <button onclick="top.location.href = '/'">lead away</button>
    <p></p><script>function pay_status() { document.querySelector('p').textContent = 'told' }</script>`,
  );
  // Index 0 is the main frame, so index 1 is the frame that the module shows.
  await page.frames()[1]!.evaluate((address) => location.replace(address), thief);
  await shown(page).getByText('steal').tap();
  await page.waitForTimeout(300);
  await expect(said(page)).not.toContainText('stolen');
  await page.getByText('paid').tap();
  await page.waitForTimeout(300);
  await expect(shown(page).locator('p')).toBeEmpty();
  await shown(page).getByText('lead away').tap();
  await page.waitForTimeout(300);
  expect(page.url()).toBe(address);
  // The opened page can still be reached after a foreign page has taken its place.
  await page.getByText('goBack').tap();
  await expect(shown(page).getByText('第 3 级')).toBeVisible();
});

test('a page that replaces a document given as HTML can’t send messages', async ({ page }) => {
  // Without `exact`, getByText would also match longer texts that contain "html" in any case.
  await page.getByText('html', { exact: true }).tap();
  await shown(page).getByText('说话').tap();
  // Proves that the channel works for the original document, so that the unchanged log at the end
  // means something.
  await expect(said(page)).toHaveText('getShare: 内容');
  const thief = await thiefPage(
    new TestHost(page).mall,
    `<button onclick="getShare.postMessage('stolen')">steal</button>`,
  );
  await shown(page)
    .locator('body')
    .evaluate((_, address) => location.replace(address), thief);
  await shown(page).getByText('steal').tap();
  await page.waitForTimeout(300);
  await expect(said(page)).toHaveText('getShare: 内容');
});
