import { calm } from './transitions';

/** Stops an element in the middle of its animation, and returns the element's transform at that point. */
export function halt(element: HTMLElement): DOMMatrix {
  const place = new DOMMatrix(getComputedStyle(element).transform);
  for (const animation of element.getAnimations()) animation.cancel();
  element.style.transform = place.isIdentity ? '' : place.toString();
  return place;
}

/**
 * The last animation of each element. Without these references, the browser may discard a finished animation while
 * another page covers the element. Chromium then makes the element invisible when it is animated again.
 */
const lastAnimations = new WeakMap<HTMLElement, Animation>();

/** Moves an element smoothly to `transform`. Resolves to false if something interrupts the movement. */
export async function glide(
  element: HTMLElement,
  transform: string,
  { ms = 300, easing = 'cubic-bezier(0.2, 0.7, 0.3, 1)' } = {},
): Promise<boolean> {
  const from = halt(element).toString();
  element.style.transform = transform;
  if (ms === 0 || calm()) return true;
  const animation = element.animate([{ transform: from }, { transform: transform || 'none' }], {
    duration: ms,
    easing,
  });
  lastAnimations.set(element, animation);
  return animation.finished.then(
    () => true,
    () => false,
  );
}
