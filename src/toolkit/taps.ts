import { Notifier } from './Notifier';

/** So long (ms) after a tap another one is the same wish: people tap twice when nothing seems to happen. */
export const sameWish = 500;
/** So long (ms) nobody can have aimed at what has just appeared. */
const unseen = 300;
/** And so long nobody can have read what a button does. */
export const unread = 1000;
/** So far apart (px) two taps of one finger can land that mean the same thing. */
const sameSpot = 40;

const controls = '[data-tappable], [role=button], button, a, label, input, textarea, select';

interface Hit {
  element: Element;
  /** A row that was drawn anew with other content is another row. */
  text?: string | null;
}

/** What a tap at an element hits; nothing where it is out of reach. */
function whatIsHit(target: Element | null): Hit | undefined {
  const element = target?.closest(controls) ?? target;
  if (!element || element.querySelector('[data-route]')) return undefined;
  return { element, text: element.matches(controls) ? element.textContent : undefined };
}

/** The latest tap that counted, with the time of the latest stray one after it. */
let last: (Hit & { x: number; y: number; time: number }) | undefined;
let count = 0;
let screenTime = Number.NEGATIVE_INFINITY;

/** Another page or dialog is on top. */
export function screenChanged() {
  screenTime = performance.now();
}

/** Where the latest tap was that counted. */
export const latestSpot = () => last && { x: last.x, y: last.y };

type Spot = ReturnType<typeof latestSpot>;

export const isSameSpot = (one: Spot, other: Spot) =>
  !!one && !!other && Math.hypot(one.x - other.x, one.y - other.y) < sameSpot;

/** Rises with each tap for something that is under way already. */
export const vainTaps = new Notifier(0);

let latestExit = { wish: '', time: Number.NEGATIVE_INFINITY };

/**
 * Whether a tap leads out of the module to the same place as the one just before. What opens there takes a moment to
 * come, and who taps again meanwhile wants it once.
 */
export function isSameExit(wish: string) {
  const before = latestExit;
  latestExit = { wish, time: performance.now() };
  return before.wish === wish && latestExit.time - before.time < sameWish;
}

/** Grows with every tap that counts, and with the back key: tells what came after what. */
export const tapCount = () => count;
export const countBackKey = () => void count++;

/**
 * A second tap hits what the first one brought or laid bare: another page, the next row, another list in the same place.
 * Nobody meant that, so it is dropped. What was there before the first tap takes taps as quickly as they come.
 */
export function isStray({ clientX: x, clientY: y, timeStamp: time, target }: MouseEvent) {
  if (time - screenTime < unseen) return true;
  if (!last || !isSameSpot(last, { x, y })) return false;
  // What leads back needs no reading.
  const leadsBack = (target as Element).closest('[data-back]');
  if (time - screenTime < (leadsBack ? sameWish : unread)) return true;
  if (time - last.time >= sameWish) return false;
  return (
    !isSame(whatIsHit(target as Element), last) &&
    !isSame(whatIsHit(document.elementFromPoint(last.x, last.y)), last)
  );
}

const isSame = (one: Hit | undefined, other: Hit) =>
  one?.element === other.element && one.text === other.text;

/**
 * What won't answer is out of the finger's reach (`base.css`): it doesn't look pressed, and a journey tries again. Lists
 * can be swiped all the same.
 */
function hold(event: PointerEvent) {
  const mark = (isHeld: boolean) => document.documentElement.toggleAttribute('data-held', isHeld);
  // A mouse may stay where it is.
  if (mark(event.type === 'pointerover' && isStray(event))) setTimeout(mark, sameWish, false);
}

function tap(event: MouseEvent) {
  // Keys and scripts aim at a control, not at a place.
  if (!event.detail) return;
  const { clientX: x, clientY: y, timeStamp: time } = event;
  const hit = whatIsHit(event.target as Element);
  const stray = isStray(event);
  // A burst of taps is one wish, but steady ones don't lock the place.
  if (stray && last) last.time = Math.max(last.time, time - sameWish / 2);
  if (stray || !hit) return drop(event);
  last = { x, y, time, ...hit };
  count++;
}

function drop(event: MouseEvent) {
  event.preventDefault();
  event.stopImmediatePropagation();
}

function pressByKey(event: KeyboardEvent) {
  const target = event.target as HTMLElement;
  if ((event.key !== 'Enter' && event.key !== ' ') || !target.matches('[data-tappable]')) return;
  event.preventDefault();
  if (!event.repeat) target.click();
}

/** Watches over the taps of the whole document, before anything else hears of them. */
export function guardTaps() {
  // It comes before the press.
  addEventListener('pointerover', hold, true);
  addEventListener('pointerout', hold, true);
  // No field takes the focus for a tap that doesn't count.
  addEventListener('mousedown', (event) => isStray(event) && drop(event), true);
  addEventListener('click', tap, true);
  addEventListener('keydown', pressByKey);
}
