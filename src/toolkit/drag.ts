import { scrollsInside } from './scrollsInside';

/** Handlers for a drag. Distances are in px, speeds in px per ms. */
interface Drag {
  /** Called when a finger touches the element. After a drag, `end` is called; otherwise, `leave` is called. */
  down?(): void;
  /** Called once, when the direction of the drag is clear. Return false to leave the drag to an outer element. */
  accepts(dx: number, dy: number): boolean;
  start?(finger: PointerEvent): void;
  /** Called with the distance from the start of the drag. */
  move(dx: number, dy: number): void;
  end(speedX: number, speedY: number): void;
  /** Called if the finger lifts without dragging, or if another element handles the drag. */
  leave?(): void;
}

/** Distance (px) that a finger must move to start a drag. A shorter movement is a tap. */
const slop = 8;

const taken = new Set<number>();

/** Reserves a finger for one drag, until the finger lifts. Returns false if another element has already reserved it. */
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
 * Keeps the lists around `touched` from scrolling, and returns a function that lets them scroll again. This is needed
 * only on iOS, where a list could otherwise scroll during a sideways swipe and interrupt the swipe. A `touchmove`
 * listener could prevent that, too, but it would make the list scroll less smoothly.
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
 * Listens for drags that start on `element`, and returns a function that stops listening. Only one finger is followed
 * at a time. If several nested elements accept a drag, the innermost element gets it. The element's `touch-action` must
 * keep the browser from scrolling in the same direction.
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

    // The listeners are on the window, because a redraw might remove the touched row while the finger is still down.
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

/** Suppresses the click event that browsers fire after a mouse drag. They don't fire one after a drag with a finger. */
function swallowClick() {
  const swallow = (event: MouseEvent) => event.stopPropagation();
  addEventListener('click', swallow, { capture: true });
  setTimeout(() => removeEventListener('click', swallow, { capture: true }));
}
