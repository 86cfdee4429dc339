import { scrollsInside } from './scrollsInside';

/** What a drag does to the thing under the finger. Ways and speeds are in px and px per ms. */
interface Drag {
  /** A finger has come down; `end` follows if it drags, else `leave`. */
  down?(): void;
  /** Asked once, when the finger has shown where it goes. No: the drag is left to what lies around. */
  accepts(dx: number, dy: number): boolean;
  start?(finger: PointerEvent): void;
  /** The way since the start. */
  move(dx: number, dy: number): void;
  end(speedX: number, speedY: number): void;
  /** The finger only rested or tapped, or somebody else has the drag. */
  leave?(): void;
}

/** The finger must go this far before it drags; less is a tap. */
const slop = 8;

const taken = new Set<number>();

/** Each finger drags one thing until it lifts; false when another one was faster. */
function takeFinger(id: number): boolean {
  if (taken.has(id)) return false;
  taken.add(id);
  const release = (event: PointerEvent) => {
    if (event.pointerId !== id) return;
    taken.delete(id);
    removeEventListener('pointerup', release);
    removeEventListener('pointercancel', release);
  };
  addEventListener('pointerup', release);
  addEventListener('pointercancel', release);
  return true;
}

/**
 * iOS binds no finger to its first direction: a list around a swipe would scroll as well, and end the swipe.
 * So lists stand still meanwhile. A `touchmove` listener could hold them back too, but a list with one waits for
 * it whenever it is scrolled.
 */
function holdLists(touched: Element): () => void {
  const lists: HTMLElement[] = [];
  if (CSS.supports('-webkit-touch-callout', 'none')) {
    for (let element: Element | null = touched; element; element = element.parentElement)
      if (/auto|scroll/.test(getComputedStyle(element).overflowY)) lists.push(element as HTMLElement);
  }
  for (const list of lists) list.style.overflowY = 'hidden';
  return () => {
    for (const list of lists) list.style.overflowY = '';
  };
}

/**
 * Follows one finger at a time that comes down on `element`. Of several elements around it the innermost
 * that accepts gets the drag. The element's `touch-action` must leave that way to the module.
 */
export function onDrag(element: HTMLElement, drag: Drag): () => void {
  let release: (() => void) | undefined;

  const down = (first: PointerEvent) => {
    if (release || first.button !== 0) return;
    let from = first;
    let last = first;
    let speed = { x: 0, y: 0 };
    let dragging = false;
    let freeLists: (() => void) | undefined;

    const move = (event: PointerEvent) => {
      if (event.pointerId !== first.pointerId) return;
      const dx = event.clientX - from.clientX;
      const dy = event.clientY - from.clientY;
      if (!dragging) {
        if (Math.max(Math.abs(dx), Math.abs(dy)) < slop) return;
        const axis = Math.abs(dx) > Math.abs(dy) ? 'x' : 'y';
        const mine = drag.accepts(dx, dy) && !scrollsInside(first.target as Element, element, axis);
        if (!mine || !takeFinger(event.pointerId)) {
          release?.();
          drag.leave?.();
          return;
        }
        dragging = true;
        freeLists = holdLists(first.target as Element);
        from = last = event;
        drag.start?.(event);
        return;
      }
      const ms = Math.max(event.timeStamp - last.timeStamp, 1);
      speed = {
        x: (speed.x + (event.clientX - last.clientX) / ms) / 2,
        y: (speed.y + (event.clientY - last.clientY) / ms) / 2,
      };
      last = event;
      drag.move(dx, dy);
    };

    const up = (event: PointerEvent) => {
      if (event.pointerId !== first.pointerId) return;
      release?.();
      if (!dragging) {
        drag.leave?.();
        return;
      }
      if (event.type === 'pointerup') swallowClick();
      const resting = event.type === 'pointercancel' || event.timeStamp - last.timeStamp > 50;
      drag.end(resting ? 0 : speed.x, resting ? 0 : speed.y);
    };

    // On the window: the touched row may be redrawn away under the finger.
    addEventListener('pointermove', move);
    addEventListener('pointerup', up);
    addEventListener('pointercancel', up);
    release = () => {
      release = undefined;
      removeEventListener('pointermove', move);
      removeEventListener('pointerup', up);
      removeEventListener('pointercancel', up);
      freeLists?.();
    };
    drag.down?.();
  };

  element.addEventListener('pointerdown', down);
  return () => {
    element.removeEventListener('pointerdown', down);
    release?.();
  };
}

/** A mouse clicks at the end of a drag, a finger doesn't. */
function swallowClick() {
  const swallow = (event: MouseEvent) => event.stopPropagation();
  addEventListener('click', swallow, { capture: true });
  setTimeout(() => removeEventListener('click', swallow, { capture: true }));
}
