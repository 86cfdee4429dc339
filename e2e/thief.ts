import type { MallControl } from '../dev/mall/MallControl';

/**
 * Serves a page from another server and returns its URL. The page includes `channels.js`, like the pages that a
 * `WebFrame` is made for. It needs a real server: if the test itself answered with the page (`page.route`), the browser
 * wouldn't let the page load scripts from this machine.
 */
export async function thiefPage(mall: MallControl, html: string) {
  const channels = new URL('/channels.js', mall.address);
  await mall.plan('thief', { answer: `<!doctype html><script src="${channels}"></script>${html}` });
  return `${mall.api}thief`.replace('//localhost', '//thief.localhost');
}
