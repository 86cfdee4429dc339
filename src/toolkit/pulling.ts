import type { ScrollAxis, ScrollController } from './ScrollController';
import { scrollsInside } from './scrollsInside';

/** Scroll speed (px per ms) above which a list bounces when it reaches its end. */
const swingSpeed = 0.4;

/** Delay (ms) before a list springs back after a tap. If the list moved earlier, the click would hit the wrong row. */
const tapDelay = 100;

/**
 * The further a list is pulled, the less it follows the finger. `stretch` takes the distance that the finger has moved
 * and returns the distance that the list moves. `wayOf` does the reverse.
 */
const resistance = 0.55;
const stretch = (way: number, room: number) =>
  (Math.sign(way) * (resistance * Math.abs(way) * room)) / (room + resistance * Math.abs(way));
const wayOf = (pulled: number, room: number) => pulled / (resistance * (1 - Math.abs(pulled) / room));

/** The latest event that a list has handled. The lists around that list must ignore the event. */
let taken: Event | undefined;

/**
 * Lets the shopper pull a list past its ends, where the browser's own scrolling stops. If `bounces` returns false, the
 * list can't be pulled, but touches and scrolling are still reported to the controller.
 */
export function followPulls(
  element: HTMLElement,
  controller: ScrollController,
  axis: ScrollAxis,
  bounces: () => boolean,
): () => void {
  let finger: { x: number; y: number; position: number; mine?: boolean } | undefined;
  let wheelRest = 0;
  let fingerRest = 0;
  let rolling = false;
  let last = { position: controller.position, time: 0, speed: 0 };

  const take = (event: Event, dx: number, dy: number) => {
    const along = axis === 'y' ? Math.abs(dy) > Math.abs(dx) : Math.abs(dx) > Math.abs(dy);
    if (!along || event.defaultPrevented || taken === event) return false;
    // If the content is too short to scroll, swipes are left to the elements around this list, unless it is a vertical
    // list that can be pulled.
    if (controller.maxOffset < 1 && (axis === 'x' || !bounces())) return false;
    if (scrollsInside(event.target as Element, element, axis)) return false;
    taken = event;
    return true;
  };

  /**
   * Moves the list beyond its edge. Since the last event, the finger has moved by `way` (px), and the browser has
   * scrolled the list by `scrolled` (px).
   */
  const pull = (way: number, scrolled: number) => {
    const { pulled, position, maxOffset, viewport } = controller;
    const atEdge = way < 0 ? position <= 0 : position >= maxOffset - 1;
    if (!bounces() || (!pulled && !atEdge)) return;
    const rest = pulled ? way : way - scrolled;
    if (rest * way <= 0) return;
    const now = stretch(wayOf(pulled, viewport) + rest, viewport);
    controller.pulled = now * pulled < 0 ? 0 : now;
  };

  const touchStart = (event: TouchEvent) => {
    const [touch, second] = event.touches;
    if (!touch || second) return;
    rolling = false;
    clearTimeout(fingerRest);
    controller.touched = true;
    controller.stop();
    finger = { x: touch.clientX, y: touch.clientY, position: controller.position };
    // The touched row needs its own listeners, because `touchend` doesn't reach the list if a redraw has removed the
    // row.
    for (const type of ['touchend', 'touchcancel'])
      touch.target.addEventListener(type, touchEnd as EventListener);
  };

  const touchMove = (event: TouchEvent) => {
    const touch = event.touches[0];
    if (!finger || !touch || finger.mine === false) return;
    const dx = finger.x - touch.clientX;
    const dy = finger.y - touch.clientY;
    if (finger.mine === undefined && Math.max(Math.abs(dx), Math.abs(dy)) < 3) return;
    const scrolled = controller.position - finger.position;
    finger.x = touch.clientX;
    finger.y = touch.clientY;
    finger.position += scrolled;
    if (finger.mine) {
      pull(axis === 'y' ? dy : dx, scrolled);
    } else {
      finger.mine = take(event, dx, dy);
      if (finger.mine) controller.hold();
    }
  };

  const touchEnd = (event: TouchEvent) => {
    if (!finger || event.touches.length) return;
    rolling = !!finger.mine;
    if (finger.mine) leave();
    else fingerRest = window.setTimeout(leave, tapDelay);
    finger = undefined;
  };

  const leave = () => {
    controller.touched = false;
    if (controller.held) controller.release();
    else controller.settle();
  };

  const wheel = (event: WheelEvent) => {
    if (event.ctrlKey || !take(event, event.deltaX, event.deltaY)) return;
    rolling = false;
    if (!controller.held) controller.hold();
    const way = axis === 'y' ? event.deltaY : event.deltaX;
    // The distance is limited, because one notch of a mouse wheel would pull the list too far.
    pull(Math.min(Math.max(way, -40), 40), 0);
    clearTimeout(wheelRest);
    wheelRest = window.setTimeout(() => controller.release(), 120);
  };

  const scroll = (event: Event) => {
    if (event.target !== element) return;
    const { position, maxOffset } = controller;
    const ms = Math.max(event.timeStamp - last.time, 1);
    const speed = (position - last.position) / ms;
    // When the list hits its end, the last scroll event covers only a short distance, so its speed is too low. The
    // speed of the previous event is used instead.
    const arrival = Math.abs(last.speed) > Math.abs(speed) ? last.speed : speed;
    last = { position, time: event.timeStamp, speed };
    controller.changed();
    // A movement after a pause isn't part of the swipe: the page's code or a change to the rows has moved the list. So
    // the list must not bounce.
    if (ms > 100 || !controller.byUser) rolling = false;
    if (!rolling || !bounces() || (position > 0 && position < maxOffset - 1)) return;
    rolling = false;
    if (Math.abs(arrival) > swingSpeed) controller.settle(Math.min(Math.max(arrival, -3), 3));
  };

  // These listeners are passive, because scrolling would stutter if the browser had to wait for them.
  element.addEventListener('touchstart', touchStart, { passive: true });
  element.addEventListener('touchmove', touchMove, { passive: true });
  element.addEventListener('touchend', touchEnd);
  element.addEventListener('touchcancel', touchEnd);
  element.addEventListener('wheel', wheel, { passive: true });
  element.addEventListener('scroll', scroll, { passive: true });
  // The listeners don't have to be removed, because they disappear with the element.
  return () => {
    clearTimeout(wheelRest);
    clearTimeout(fingerRest);
  };
}
