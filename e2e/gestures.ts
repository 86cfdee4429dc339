import type { Locator, Page } from '@playwright/test';

export interface Point {
  x: number;
  y: number;
}

export interface Finger {
  /** Moves on in small steps, as a finger does: one step a frame. */
  move(dx: number, dy: number): Promise<void>;
  lift(): Promise<void>;
}

/** Puts a finger on the middle of an element, or on a point. The browser takes it for a real touch. */
export async function touch(page: Page, target: Locator | Point): Promise<Finger> {
  // What has only just come is not yet where the browser looks for it.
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

/** Drags and lets go at rest, so that nothing rolls on. */
export async function drag(page: Page, target: Locator | Point, dx: number, dy: number) {
  const finger = await touch(page, target);
  await finger.move(dx, dy);
  await page.waitForTimeout(100);
  await finger.lift();
}

/** Goes to the end of the list in which `row` stands and pulls on, for the next page. */
export async function scrollBeyondEnd(page: Page, row: Locator) {
  await row.evaluate((element) => {
    let list = element.parentElement!;
    while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!;
    list.scrollTop = list.scrollHeight;
  });
  await drag(page, { x: 200, y: 700 }, 0, -400);
}

/** Two taps of an impatient shopper, as quick as they can be. */
export const tapTwice = (target: Locator) =>
  target.evaluate((element) => {
    for (let tap = 0; tap < 2; tap++) element.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  });

/** Lets go while the finger is still moving. */
export async function flick(page: Page, target: Locator | Point, dx: number, dy: number) {
  const finger = await touch(page, target);
  await finger.move(dx, dy);
  await finger.lift();
}

/** Two fingers around the middle of an element go from one distance to another. */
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
