/**
 * How a page or dialog appears. slide: from the right, while the page below moves aside. rise: from the bottom edge.
 * scale: grows from the centre. fade: fades in. none: appears immediately.
 */
export type Transition = 'slide' | 'rise' | 'scale' | 'fade' | 'none';

const start: Record<Exclude<Transition, 'none'>, Keyframe> = {
  slide: { transform: 'translateX(100%)' },
  rise: { transform: 'translateY(100%)' },
  scale: { transform: 'scale(0)' },
  fade: { opacity: 0 },
};

/** Returns whether the shopper has turned on reduced motion in the phone's settings. */
export const calm = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/**
 * Animates a page or dialog in or out. A page moves as a whole. In a dialog, the part marked with `data-panel` moves,
 * and the background marked with `data-barrier` only fades.
 */
export async function playTransition(
  { transition, overlay }: { transition?: Transition; overlay?: boolean },
  way: 'in' | 'out',
  element: HTMLElement,
): Promise<void> {
  const kind = transition ?? (overlay ? 'fade' : 'slide');
  if (kind === 'none' || calm()) return;
  const timing: KeyframeAnimationOptions = {
    duration: overlay ? 220 : 320,
    easing: 'cubic-bezier(0.2, 0.85, 0.3, 1)',
    direction: way === 'in' ? 'normal' : 'reverse',
    fill: 'both',
  };
  const play = (target: Element | null | undefined, frames: Keyframe[]) => target?.animate(frames, timing);
  const animations = [
    play(element.querySelector('[data-panel]') ?? element, [start[kind], {}]),
    play(element.querySelector('[data-barrier]'), [{ opacity: 0 }, {}]),
    kind === 'slide' && play(element.previousElementSibling, [{}, { transform: 'translateX(-30%)' }]),
  ].filter((animation) => !!animation);
  await Promise.allSettled(animations.map((animation) => animation.finished));
  // Even a finished animation keeps its transform. Elements with `position: fixed` would then be placed relative to the
  // page instead of the screen.
  for (const animation of animations) animation.cancel();
}
