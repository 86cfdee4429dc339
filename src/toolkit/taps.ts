/** So long (ms) after a tap another one is the same wish: people tap twice when nothing seems to happen. */
export const sameWish = 500;
/** So far apart (px) two taps of one finger can land that mean the same thing. */
const sameSpot = 40;

const controls = '[data-tappable], [role=button], button, a, label, input, textarea, select';

interface Hit {
  element: Element;
  /** A row that was drawn anew with other content is another row. */
  text?: string | null;
}

/** What a tap at an element hits. A page that moves in, and all that is out of reach, is nothing. */
function whatIsHit(target: Element | null): Hit | undefined {
  const element = target?.closest(controls) ?? target;
  if (!element || element.matches('[data-cover]') || element.querySelector('[data-route]')) return undefined;
  return { element, text: element.matches(controls) ? element.textContent : undefined };
}

/** The latest tap that counted, with the time of the latest stray one after it. */
let last: (Hit & { x: number; y: number; time: number }) | undefined;
let count = 0;

/** The place around the latest tap, where another one may be the same wish. */
export function latestSpot() {
  if (!last) return undefined;
  const size = 2 * sameSpot;
  return { left: last.x - sameSpot, top: last.y - sameSpot, width: size, height: size };
}

type Spot = ReturnType<typeof latestSpot>;

export const isSameSpot = (one: Spot, other: Spot) =>
  !!one && !!other && Math.hypot(one.left - other.left, one.top - other.top) < sameSpot;

/** Grows with every tap that counts: tells what came after what. */
export const tapCount = () => count;

/**
 * A second tap hits what the first one brought: another page, the next row, another list in the same place. Nobody
 * meant that, so it is dropped. What was there before the first tap takes taps as quickly as they come.
 */
function dropStray(event: MouseEvent) {
  // Keys and scripts aim at a control, not at a place.
  if (!event.detail) return;
  const { clientX: x, clientY: y, timeStamp: time } = event;
  const now = whatIsHit(event.target as Element);
  if (last && time - last.time < sameWish && Math.hypot(x - last.x, y - last.y) < sameSpot) {
    const isStray = !isSame(now, last) && !isSame(whatIsHit(document.elementFromPoint(last.x, last.y)), last);
    if (isStray) {
      // A burst of taps is one wish, but steady ones don't lock the place.
      last.time = Math.max(last.time, time - sameWish / 2);
      return drop(event);
    }
  }
  if (!now) return drop(event);
  last = { x, y, time, ...now };
  count++;
}

const isSame = (one: Hit | undefined, other: Hit) =>
  one?.element === other.element && one.text === other.text;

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
  addEventListener('click', dropStray, true);
  addEventListener('keydown', pressByKey);
}
