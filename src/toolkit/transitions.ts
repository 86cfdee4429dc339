/**
 * slide: from the right, the page below gives way. rise: from the bottom edge. scale: grows from the
 * centre. fade: comes out of nothing. none: stands there at once.
 */
export type Transition = 'slide' | 'rise' | 'scale' | 'fade' | 'none';

const start: Record<Exclude<Transition, 'none'>, Keyframe> = {
  slide: { transform: 'translateX(100%)' },
  rise: { transform: 'translateY(100%)' },
  scale: { transform: 'scale(0)' },
  fade: { opacity: 0 },
};

/** The user asked the system for less movement. */
export const calm = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/**
 * Moves an entry of the stack in or out. An overlay marks the part that moves with `data-panel` and the
 * ground that only fades with `data-barrier`; a page moves whole.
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
  // An animation that stays would keep the page a frame of its own for fixed children.
  for (const animation of animations) animation.cancel();
}
