import { Notifier } from './Notifier';

/** So long (ms) after a tap another one is the same wish: people tap twice when nothing seems to happen. */
export const sameWish = 500;
/** So long (ms) nobody can have aimed at what has just appeared. */
const unseen = 300;
/** Time (ms) after a tap before a second one in the same place can mean what the first one brought up. */
const reading = 800;
/** So long (ms) after a tap what comes into its place may have come of it. */
const watchTime = 5000;
/** So far apart (px) two taps of one finger can land that mean the same thing. */
const sameSpot = 40;

/** Controls that a stray tap can't harm, so they answer sooner. */
const plain = '[data-back], [role=tab], input, textarea';

const controls = '[data-tappable], [role=button], button, a, label, input, textarea, select';

/** What a tap hits. */
interface Hit {
  element: Element;
  /** With another meaning it is another button: with another text, or once it is pressed. Numbers may count down. */
  meaning?: string;
}

function whatIsHit(target?: Element): Hit | undefined {
  const element = target?.closest(controls) ?? target;
  if (!element || element.querySelector('[data-route]')) return undefined;
  if (!element.matches(controls)) return { element };
  const text = element.textContent?.replace(/\d/g, '');
  return { element, meaning: `${text} ${element.ariaPressed}` };
}

const isSame = (one?: Hit, other?: Hit) => one?.element === other?.element && one?.meaning === other?.meaning;

interface Point {
  x: number;
  y: number;
}

/** A message or the loading layer lies over it for a moment only. */
const whatLiesAt = ({ x, y }: Point) =>
  whatIsHit(document.elementsFromPoint(x, y).find((element) => !element.closest('[data-overlay]')));

/** The place of the latest tap that counted, as long as the finger stays there. */
let spot: (Point & { time: number; hit?: Hit; now?: Hit; changedAt: number }) | undefined;
let count = 0;
let screenTime = Number.NEGATIVE_INFINITY;

/** Another page or dialog is on top. */
export function screenChanged() {
  screenTime = performance.now();
}

const isSameSpot = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y) < sameSpot;

/** Notes when something else has come under the finger. */
function look() {
  const time = performance.now();
  if (!spot || time - spot.time > watchTime || document.documentElement.hasAttribute('data-held')) return;
  const now = whatLiesAt(spot);
  if (!isSame(now, spot.now)) Object.assign(spot, { now, changedAt: time });
}

/** Who has moved on or swiped aims anew. */
function follow({ type, clientX: x, clientY: y }: PointerEvent) {
  if (spot && (type === 'pointercancel' || !isSameSpot(spot, { x, y }))) spot = undefined;
}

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
export function countBackKey() {
  count++;
  spot = undefined;
}

/**
 * A second tap hits what the first one brought or laid bare: another page, the next row, another button in the same place.
 * Nobody meant that, so it is dropped. What was there before the first tap takes taps as quickly as they come.
 */
export function isStray({ clientX: x, clientY: y, timeStamp: time, target }: MouseEvent) {
  if (time - screenTime < unseen) return true;
  if (!spot || !isSameSpot(spot, { x, y })) return false;
  const element = target as Element;
  const isNew =
    screenTime > spot.time || (!isSame(spot.now, spot.hit) && !isSame(whatIsHit(element), spot.hit));
  const unread = element.closest(plain) ? sameWish : reading;
  return isNew && (time - spot.time < unread || time - spot.changedAt < unseen);
}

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
  const stray = isStray(event);
  if (stray || !whatIsHit(event.target as Element)) return drop(event);
  const hit = whatLiesAt({ x, y });
  spot = { x, y, time, hit, now: hit, changedAt: Number.NEGATIVE_INFINITY };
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
  for (const type of ['pointerdown', 'pointermove', 'pointercancel'] as const)
    addEventListener(type, follow, { capture: true, passive: true });
  let frame = 0;
  new MutationObserver(() => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(look);
  }).observe(document, {
    childList: true,
    characterData: true,
    subtree: true,
    attributeFilter: ['class', 'inert', 'aria-pressed'],
  });
}
