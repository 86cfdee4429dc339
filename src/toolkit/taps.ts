import { Notifier } from './Notifier';

/** Time (ms) in which a second tap means the same as the first: people tap again when nothing seems to happen. */
export const doubleTapTime = 500;
/** Time (ms) after something appears in which nobody can have aimed at it yet. */
const unseenTime = 300;
/** Time (ms) after a tap before a second one in the same place can be meant for what the first one brought up. */
const readingTime = 800;
/** Time (ms) after a tap in which something new in the same place may be the result of that tap. */
const watchTime = 5000;
/** Distance (px) below which two taps count as taps in the same place. */
const sameSpotDistance = 40;

/** Controls on which an accidental tap does no harm. They wait only `doubleTapTime` after a tap, instead of `readingTime`. */
const harmlessControls = '[data-back], [role=tab], input, textarea';

const controls = '[data-tappable], [role=button], button, a, label, input, textarea, select';

/** The element that a tap hits. */
interface Hit {
  element: Element;
  /**
   * The control's text and its pressed state. When they change, the control counts as a new one. Digits are left out,
   * because they may be a countdown.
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

/** Returns what is at a point, ignoring toasts and the loading layer, which cover it only for a moment. */
const whatLiesAt = ({ x, y }: Point) =>
  whatIsHit(document.elementsFromPoint(x, y).find((element) => !element.closest('[data-overlay]')));

/**
 * The latest tap that counted; undefined once the finger has moved away or swiped. `hit` is what was there when the
 * shopper tapped, and `now` is what is there now.
 */
let spot: (Point & { time: number; hit?: Hit; now?: Hit; changedAt: number }) | undefined;
let count = 0;
let screenTime = Number.NEGATIVE_INFINITY;

/** Notes the time when another page or dialog comes to the top. */
export function screenChanged() {
  screenTime = performance.now();
}

const isSameSpot = (one: Point, other: Point) =>
  Math.hypot(one.x - other.x, one.y - other.y) < sameSpotDistance;

/** Notes the time when something else appears in the place of the latest tap. */
function look() {
  const time = performance.now();
  if (!spot || time - spot.time > watchTime || document.documentElement.hasAttribute('data-held')) return;
  const now = whatLiesAt(spot);
  if (!isSame(now, spot.now)) Object.assign(spot, { now, changedAt: time });
}

/** Forgets the latest tap when the finger moves elsewhere or swipes: the next tap is then a deliberate one. */
function follow({ type, clientX: x, clientY: y }: PointerEvent) {
  if (spot && (type === 'pointercancel' || !isSameSpot(spot, { x, y }))) spot = undefined;
}

/** Counts taps that ask for something already in progress. Each one shows a hidden loading layer again. */
export const repeatedTaps = new Notifier(0);

let latestExit = { wish: '', time: Number.NEGATIVE_INFINITY };

/**
 * Returns whether this tap leaves the module for the same place as the tap just before. That place takes a moment to
 * appear, and an impatient second tap must not open it twice.
 */
export function isSameExit(target: string) {
  const before = latestExit;
  latestExit = { wish: target, time: performance.now() };
  return before.wish === target && latestExit.time - before.time < doubleTapTime;
}

/**
 * Returns how many taps and presses of the back key have counted so far. If the number is still the same later, the
 * shopper hasn't done anything in between.
 */
export const tapCount = () => count;
export function countBackKey() {
  count++;
  spot = undefined;
}

/**
 * Returns whether a tap must be ignored, because it hits something that has only just appeared: another page, the next
 * row, or another button in the same place. Nobody can have meant that. Controls that were there before the first tap
 * respond to every tap, however quick.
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
 * Marks the document with `data-held` while a tap would be ignored. `base.css` then disables the controls, so they
 * don't look pressed, and journeys (browser tests) wait until they can tap. Lists can still be scrolled.
 */
function hold(event: PointerEvent) {
  const mark = (isHeld: boolean) => document.documentElement.toggleAttribute('data-held', isHeld);
  // A mouse pointer may stay where it is, so the mark also ends by itself.
  if (mark(event.type === 'pointerover' && isStray(event))) setTimeout(mark, doubleTapTime, false);
}

function tap(event: MouseEvent) {
  // Clicks from keys or scripts have no `detail`. They always hit the control that was meant.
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

/** Checks all taps in the document before any other listener gets them. */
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
