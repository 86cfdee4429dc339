import { Notifier } from './Notifier';

/** Time (ms) within which a second tap counts as a repetition. People often tap again when nothing seems to happen. */
export const doubleTapTime = 500;
/** Time (ms) for which taps on new content are ignored, because the shopper can't have reacted to it yet. */
const unseenTime = 300;
/** Time (ms) after a tap during which new content in the same place ignores taps, so that the shopper can read it. */
const readingTime = 800;
/** Time (ms) after a tap during which new content in the same place counts as the result of that tap. */
const watchTime = 5000;
/** Distance (px) below which two taps are considered to be in the same place. */
const sameSpotDistance = 40;

/** Controls on which accidental taps do no harm. They ignore taps for only `doubleTapTime`, not for `readingTime`. */
const harmlessControls = '[data-back], [role=tab], input, textarea';

const controls = '[data-tappable], [role=button], button, a, label, input, textarea, select';

/** The element that a tap hits. */
interface Hit {
  element: Element;
  /**
   * The control's text and, for a toggle button, whether it is on. When one of them changes, the control counts as a
   * new control. Digits are left out, because they might be a countdown.
   */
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

/** Returns the element at a point. Ignores toasts and the loading layer, because they soon disappear. */
const whatLiesAt = ({ x, y }: Point) =>
  whatIsHit(document.elementsFromPoint(x, y).find((element) => !element.closest('[data-overlay]')));

/**
 * The latest tap that wasn't ignored. Undefined if the shopper has since swiped, touched the screen elsewhere or
 * pressed the back key. `hit` is the element that was tapped, and `now` is the element that is now in that place.
 */
let spot: (Point & { time: number; hit?: Hit; now?: Hit; changedAt: number }) | undefined;
let count = 0;
let screenTime = Number.NEGATIVE_INFINITY;

/** Stores the time at which another page or dialog appeared on top. */
export function screenChanged() {
  screenTime = performance.now();
}

const isSameSpot = (one: Point, other: Point) =>
  Math.hypot(one.x - other.x, one.y - other.y) < sameSpotDistance;

/** Checks whether another element has appeared in the place of the latest tap, and stores the time. */
function look() {
  const time = performance.now();
  if (!spot || time - spot.time > watchTime || document.documentElement.hasAttribute('data-held')) return;
  const now = whatLiesAt(spot);
  if (!isSame(now, spot.now)) Object.assign(spot, { now, changedAt: time });
}

/** Forgets the latest tap if the shopper swipes or touches the screen elsewhere. Their next tap is then deliberate. */
function follow({ type, clientX: x, clientY: y }: PointerEvent) {
  if (spot && (type === 'pointercancel' || !isSameSpot(spot, { x, y }))) spot = undefined;
}

/** The number of taps on something that is already loading. After such a tap, a hidden loading layer appears again. */
export const repeatedTaps = new Notifier(0);

let latestExit = { target: '', time: Number.NEGATIVE_INFINITY };

/**
 * Returns whether an earlier tap has just opened the same `target`: a link or a page of the native app. The target
 * takes a moment to appear, and an impatient second tap must not open it twice.
 */
export function isSameExit(target: string) {
  const before = latestExit;
  latestExit = { target, time: performance.now() };
  return before.target === target && latestExit.time - before.time < doubleTapTime;
}

/**
 * Returns the number of taps and presses of the back key so far. If the number is still the same later, the shopper has
 * done nothing in between.
 */
export const tapCount = () => count;
export function countBackKey() {
  count++;
  spot = undefined;
}

/**
 * Returns whether a tap must be ignored because it hits something that has only just appeared: another page, the next
 * row, or another button in the same place. The shopper can't have meant to tap that. If nothing has changed under the
 * finger, every tap counts, however quick.
 */
export function isStray({ clientX: x, clientY: y, timeStamp: time, target }: MouseEvent) {
  if (time - screenTime < unseenTime) return true;
  if (!spot || !isSameSpot(spot, { x, y })) return false;
  const element = target as Element;
  const isNew =
    screenTime > spot.time || (!isSame(spot.now, spot.hit) && !isSame(whatIsHit(element), spot.hit));
  const unread = element.closest(harmlessControls) ? doubleTapTime : readingTime;
  return isNew && (time - spot.time < unread || time - spot.changedAt < unseenTime);
}

/**
 * Marks the document with `data-held` while a tap would be ignored. Meanwhile, `base.css` disables all controls, so
 * that they don't look pressed, and journeys (browser tests) wait before they tap. Lists can still be scrolled.
 */
function hold(event: PointerEvent) {
  const mark = (isHeld: boolean) => document.documentElement.toggleAttribute('data-held', isHeld);
  // If a mouse pointer stays where it is, there is no further event, so the mark is also removed after a while.
  if (mark(event.type === 'pointerover' && isStray(event))) setTimeout(mark, doubleTapTime, false);
}

function tap(event: MouseEvent) {
  // Clicks from the keyboard or a script have no `detail`. They always hit the intended control.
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

/** Checks every tap in the document before other listeners receive it, and stops taps that must be ignored. */
export function guardTaps() {
  // `pointerover` fires before the press, early enough to keep a control from looking pressed.
  addEventListener('pointerover', hold, true);
  addEventListener('pointerout', hold, true);
  // A tap that is ignored must not focus a field either.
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
