import { scrollsInside } from './scrollsInside';

/** What a drag does to the thing under the finger. Ways and speeds are in px and px per ms. */
export interface Drag {
  /** Asked once, when the finger has shown where it goes. No: the drag is left to what lies around. */
  accepts(dx: number, dy: number): boolean;
  start?(): void;
  /** The way since the start. */
  move(dx: number, dy: number): void;
  end(speedX: number, speedY: number): void;
}

/** The finger must go this far before it drags; less is a tap. */
const slop = 8;

const owners = new Map<number, object>();

/** Each finger has one owner until it lifts; false when another one was faster. */
export function takeFinger(id: number, owner: object): boolean {
  const present = owners.get(id);
  if (present) return present === owner;
  owners.set(id, owner);
  const release = (event: PointerEvent) => {
    if (event.pointerId !== id) return;
    owners.delete(id);
    removeEventListener('pointerup', release);
    removeEventListener('pointercancel', release);
  };
  addEventListener('pointerup', release);
  addEventListener('pointercancel', release);
  return true;
}

/**
 * Follows one finger at a time that comes down on `element`. Of several elements around it the innermost
 * that accepts gets the drag. The element's `touch-action` must leave that way to the module.
 */
export function onDrag(element: HTMLElement, drag: Drag): () => void {
  let release: (() => void) | undefined;
  let dragging = false;

  const down = (first: PointerEvent) => {
    if (release || first.button !== 0) return;
    let from = first;
    let last = first;
    let speed = { x: 0, y: 0 };
    dragging = false;

    const move = (event: PointerEvent) => {
      if (event.pointerId !== first.pointerId) return;
      const dx = event.clientX - from.clientX;
      const dy = event.clientY - from.clientY;
      if (!dragging) {
        if (Math.max(Math.abs(dx), Math.abs(dy)) < slop) return;
        const axis = Math.abs(dx) > Math.abs(dy) ? 'x' : 'y';
        const mine = drag.accepts(dx, dy) && !scrollsInside(first.target as Element, element, axis);
        if (!mine || !takeFinger(event.pointerId, drag)) {
          release?.();
          return;
        }
        dragging = true;
        from = last = event;
        drag.start?.();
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
      if (!dragging) return;
      if (event.type === 'pointerup') swallowClick();
      const resting = event.type === 'pointercancel' || event.timeStamp - last.timeStamp > 100;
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
    };
  };

  // A scrolling box inside has a touch-action of its own; this keeps the browser from scrolling it.
  const hold = (event: TouchEvent) => {
    if (release && dragging && event.cancelable) event.preventDefault();
  };

  element.addEventListener('pointerdown', down);
  element.addEventListener('touchmove', hold, { passive: false });
  return () => {
    element.removeEventListener('touchmove', hold);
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
