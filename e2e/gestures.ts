import type { Locator, Page } from '@playwright/test';

export interface Point {
  x: number;
  y: number;
}

export interface Finger {
  /** Moves the finger in small steps, one for each frame. */
  move(dx: number, dy: number): Promise<void>;
  lift(): Promise<void>;
}

/** Puts a finger on the middle of an element, or on a point. The browser treats it as a real touch. */
export async function touch(page: Page, target: Locator | Point): Promise<Finger> {
  // A touch may miss an element that has only just appeared.
  await page.waitForTimeout(100);
  const at = 'x' in target ? { ...target } : await middle(target);
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd') =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [at] });
  await send('touchStart');
  return {
    async move(dx, dy) {
      const steps = Math.min(Math.ceil(Math.max(Math.abs(dx), Math.abs(dy)) / 10), 15);
      for (let step = 0; step < steps; step++) {
        at.x += dx / steps;
        at.y += dy / steps;
        await send('touchMove');
        await page.waitForTimeout(16);
      }
    },
    async lift() {
      await send('touchEnd');
      await session.detach();
    },
  };
}

/** Drags, and pauses before lifting the finger, so that nothing keeps rolling. */
export async function drag(page: Page, target: Locator | Point, dx: number, dy: number) {
  const finger = await touch(page, target);
  await finger.move(dx, dy);
  await page.waitForTimeout(100);
  await finger.lift();
}

/** Scrolls the list that contains `row` to its end and pulls further, which loads the next page. */
export async function scrollBeyondEnd(page: Page, row: Locator) {
  await row.evaluate((element) => {
    let list = element.parentElement!;
    while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!;
    list.scrollTop = list.scrollHeight;
  });
  await drag(page, { x: 200, y: 700 }, 0, -400);
}

/** Taps twice without a pause, like an impatient shopper. */
export const tapTwice = (target: Locator) =>
  target.evaluate((element) => {
    for (let tap = 0; tap < 2; tap++) element.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  });

/** Drags, and lifts the finger while it is still moving. */
export async function flick(page: Page, target: Locator | Point, dx: number, dy: number) {
  const finger = await touch(page, target);
  await finger.move(dx, dy);
  await finger.lift();
}

/** Puts two fingers around the middle of an element and changes the distance (px) between them. */
export async function pinch(page: Page, target: Locator, from: number, to: number) {
  const { x, y } = await middle(target);
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', gap?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: gap
        ? [
            { x, y: y - gap / 2, id: 0 },
            { x, y: y + gap / 2, id: 1 },
          ]
        : [],
    });
  await send('touchStart', from);
  for (let step = 1; step <= 10; step++) await send('touchMove', from + ((to - from) * step) / 10);
  return {
    async lift() {
      await send('touchEnd');
      await session.detach();
    },
  };
}

async function middle(target: Locator): Promise<Point> {
  const box = await target.boundingBox();
  if (!box) throw new Error('Nothing to touch there');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}
