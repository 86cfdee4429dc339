import type { MallControl } from '../dev/mall/MallControl';

/**
 * Puts a page on another server that speaks as the foreign pages of a frame do, and gives its address. A server of its
 * own it must be: from an answer that the test itself gives (`page.route`) the browser lets no script reach this machine.
 */
export async function thiefPage(mall: MallControl, html: string) {
  const channels = new URL('/channels.js', mall.address);
  await mall.plan('thief', { answer: `<!doctype html><script src="${channels}"></script>${html}` });
  return `${mall.api}thief`.replace('//localhost', '//thief.localhost');
}
